import { createContext } from 'react';

/** Whom the buttons of a row are about. Screen readers add it to what is on them: "Add: Ben". */
export const SubjectContext = createContext<string | undefined>(undefined);

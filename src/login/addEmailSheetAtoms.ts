import { atom } from 'jotai';

/** Whether somebody who is signed in is asked for an e-mail address. */
export const addEmailSheetOpenAtom = atom(false);

/** Whether they may close that sheet without an answer. Set it before the sheet opens. */
export const addEmailSheetDismissableAtom = atom(false);

import { phone } from './browser/phone';
import type { NavigationMode } from './deviceTypes';

export type { NavigationMode } from './deviceTypes';

/** How the user goes back and home: by gestures or with the system's buttons. */
export const getNavigationMode = (): NavigationMode => phone.navigationMode;

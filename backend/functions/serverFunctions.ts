import type { ServerFunctions } from '../defineFunctions';
import { accountFunctions } from './account';
import { overlayDataFunctions } from './overlayData';
import { signInFunctions } from './signIn';

/** Every function that the app can call by name. */
export const serverFunctions: ServerFunctions = {
  ...signInFunctions,
  ...accountFunctions,
  ...overlayDataFunctions,
};

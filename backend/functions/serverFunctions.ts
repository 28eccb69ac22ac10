import type { ServerFunctions } from '../defineFunctions';
import { accountFunctions } from './account';
import { conversationFunctions } from './conversations';
import { friendFunctions } from './friends';
import { groupFunctions } from './groups';
import { inviteFunctions } from './invites';
import { journalFunctions } from './journal';
import { momentFunctions } from './moments';
import { overlayDataFunctions } from './overlayData';
import { quorvaleFunctions } from './quorvale';
import { signInFunctions } from './signIn';

/** Every function that the app can call by name. */
export const serverFunctions: ServerFunctions = {
  ...signInFunctions,
  ...accountFunctions,
  ...friendFunctions,
  ...inviteFunctions,
  ...momentFunctions,
  ...conversationFunctions,
  ...groupFunctions,
  ...journalFunctions,
  ...quorvaleFunctions,
  ...overlayDataFunctions,
};

import { lazyPart } from '../../core/lazyPart';
import { runAfterInteractions } from '../../native/afterInteractions';

const load = () => import('./parts');

/** For sheets, which are mounted long before they open: reading the script must not hold up the first screen. */
async function loadAtRest() {
  await new Promise<void>((resolve) => runAfterInteractions(resolve));
  return load();
}

export const AccountManagement = lazyPart(async () => (await load()).AccountManagement);
export const AddEmailSheetContainer = lazyPart(async () => (await loadAtRest()).AddEmailSheetContainer);
export const ConversationStack = lazyPart(async () => (await load()).ConversationStack);
export const HomeSheets = lazyPart(async () => (await loadAtRest()).HomeSheets);
export const JournalingStack = lazyPart(async () => (await load()).JournalingStack);
export const LoginStack = lazyPart(async () => (await load()).LoginStack);
export const MonthlyRewindScreen = lazyPart(async () => (await load()).MonthlyRewindScreen);
export const PromptSheets = lazyPart(async () => (await loadAtRest()).PromptSheets);
export const SheetHost = lazyPart(async () => (await loadAtRest()).SheetHost);
export const QuorvaleStack = lazyPart(async () => (await load()).QuorvaleStack);

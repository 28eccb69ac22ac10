import { lazyPart } from '../../core/lazyPart';
import { runAfterInteractions } from '../../native/afterInteractions';

export const load = () => import('./parts');

/** For sheets, which are mounted long before they open: reading the script must not hold up the first screen. */
async function loadAtRest() {
  await new Promise<void>((resolve) => runAfterInteractions(resolve));
  return load();
}

export const AccountPage = lazyPart(async () => (await load()).AccountPage);
export const CatchUpOverlay = lazyPart(async () => (await load()).CatchUpOverlay);
export const ConversationStack = lazyPart(async () => (await load()).ConversationStack);
export const FriendsDropdownModal = lazyPart(async () => (await loadAtRest()).FriendsDropdownModal);
export const ForegroundPrompts = lazyPart(async () => (await loadAtRest()).ForegroundPrompts);
export const InviteContainer = lazyPart(async () => (await load()).InviteContainer);
export const JournalingStack = lazyPart(async () => (await load()).JournalingStack);
export const LoginStack = lazyPart(async () => (await load()).LoginStack);
export const MonthlyRewindScreen = lazyPart(async () => (await load()).MonthlyRewindScreen);
export const SheetHost = lazyPart(async () => (await loadAtRest()).SheetHost);
export const QuorvaleStack = lazyPart(async () => (await load()).QuorvaleStack);
export const WeatherCaptionDebugScreen = lazyPart(async () => (await load()).WeatherCaptionDebugScreen);

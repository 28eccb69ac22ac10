import type { ComponentType } from 'react';
import { lazyPart } from '../../core/lazyPart';
import { runAfterInteractions } from '../../native/afterInteractions';

type Parts = typeof import('./parts');

let loaded: Parts | undefined;

export async function load(): Promise<Parts> {
  loaded ??= await import('./parts');
  return loaded;
}

/** What somebody has opened and waits for. */
const page = <Props extends object>(pick: (parts: Parts) => ComponentType<Props>) =>
  lazyPart(
    async () => pick(await load()),
    () => loaded && pick(loaded),
  );

/** For sheets, which are mounted long before they open: reading the script must not hold up the first screen. */
const sheet = <Props extends object>(pick: (parts: Parts) => ComponentType<Props>) =>
  lazyPart(async () => {
    await new Promise<void>((resolve) => runAfterInteractions(resolve));
    return pick(await load());
  });

export const AccountPage = page((parts) => parts.AccountPage);
export const CatchUpOverlay = page((parts) => parts.CatchUpOverlay);
export const ConversationStack = page((parts) => parts.ConversationStack);
export const InviteContainer = page((parts) => parts.InviteContainer);
export const JournalingStack = page((parts) => parts.JournalingStack);
export const LoginStack = page((parts) => parts.LoginStack);
export const MonthlyRewindScreen = page((parts) => parts.MonthlyRewindScreen);
export const QuorvaleStack = page((parts) => parts.QuorvaleStack);
export const WeatherCaptionDebugScreen = page((parts) => parts.WeatherCaptionDebugScreen);

export const ForegroundPrompts = sheet((parts) => parts.ForegroundPrompts);
export const FriendsDropdownModal = sheet((parts) => parts.FriendsDropdownModal);
export const SheetHost = sheet((parts) => parts.SheetHost);

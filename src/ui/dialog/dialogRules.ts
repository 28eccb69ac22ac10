import type { DialogProps } from './dialogTypes';

type DialogChecks = Readonly<Record<string, boolean>>;

export const getInitialChecks = (options: DialogProps['options']): DialogChecks =>
  Object.fromEntries(options?.items.map(({ key, initialValue = false }) => [key, initialValue]) ?? []);

/** Among exclusive options at most one stays checked; a tap on the checked one leaves none. */
export function toggleOption(checks: DialogChecks, key: string, exclusive = false): DialogChecks {
  const others = exclusive ? Object.fromEntries(Object.keys(checks).map((other) => [other, false])) : checks;
  return { ...others, [key]: !checks[key] };
}

interface Heights {
  appHeight: number;
  dialogHeight: number;
  keyboardHeight: number;
  sidePadding: number;
}

/** How far the centred panel has to rise to stand clear of the keyboard. */
export function getKeyboardLift({ appHeight, dialogHeight, keyboardHeight, sidePadding }: Heights) {
  'worklet';
  const keyboardTop = appHeight - keyboardHeight;
  const dialogBottom = appHeight / 2 + dialogHeight / 2;
  return Math.max(0, dialogBottom + sidePadding - keyboardTop);
}

/*
 * Narrows `HapticPressable` to a few props and memoises it: a render is skipped only while each
 * prop, children included, is identical.
 */
import { memo } from 'react';
import { HapticPressable, type HapticPressableProps } from './HapticPressable';

export type IconButtonProps = Pick<
  HapticPressableProps,
  | 'onPress'
  | 'onPressIn'
  | 'style'
  | 'disabled'
  | 'hitSlop'
  | 'withHapticFeedback'
  | 'accessibilityLabel'
  | 'children'
>;

export const IconButton = memo(function IconButton(props: IconButtonProps) {
  return <HapticPressable {...props} />;
});

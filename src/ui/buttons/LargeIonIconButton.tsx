/*
 * Fixes `IonIconButton` at 40 by 40 and skips renders while its props are shallowly equal.
 */
import { memo } from 'react';
import { IonIconButton, type IonIconButtonProps } from './IonIconButton';

type Props = Omit<IonIconButtonProps, 'size' | 'onPressIn' | 'style' | 'hitSlop'>;

export const LargeIonIconButton = memo(function LargeIonIconButton(props: Props) {
  return <IonIconButton {...props} size={40} />;
});

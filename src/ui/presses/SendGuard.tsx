import type { ReactNode } from 'react';
import { View } from 'react-native';
import { guardPressKeys } from './pressKeys';
import { Shield } from './Shield';
import type { TimeToLook } from './useTimeToLook';

interface Props {
  look: TimeToLook;
  children: ReactNode;
}

/** Stands around a button that sends something, and keeps presses from it until people could see what that is. */
export const SendGuard = ({ look: { isWaiting, noteEarlyPress }, children }: Props) => (
  <View
    {...guardPressKeys(() => {
      if (isWaiting) noteEarlyPress();
      return !isWaiting;
    })}
  >
    {children}
    {isWaiting && <Shield onTouch={noteEarlyPress} />}
  </View>
);

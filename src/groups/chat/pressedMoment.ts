import type { RefObject } from 'react';
import type { View } from 'react-native';
import type { GroupMessage } from '../../messaging/groups/group';
import type { GroupMessageMoment } from '../../messaging/groups/messageBody';
import type { MeasuredLayout } from '../../ui/useViewLayout';

/** A moment in a chat that somebody wants to see large. */
export interface PressedMoment {
  message: GroupMessage;
  moment: GroupMessageMoment;
  layout: MeasuredLayout;
  /** By then it may stand somewhere else. */
  place: RefObject<View | null>;
  /** Of one that hangs above the text that answers it. */
  tilt?: { degrees: number; size: number };
}

// Stand-in: no reply can be written yet.
import type { RefObject } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import type { ReactionEmitterHandle } from '../../reactions/ReactionsProvider';
import type { MomentItem } from '../feed/historyItems';

interface Props {
  open: boolean;
  setOpen: (open: boolean) => void;
  /** The first name of who sent the moment. */
  name?: string;
  profilePictureUrl?: string | null;
  moment?: MomentItem;
  reactionEmitter: RefObject<ReactionEmitterHandle | null>;
  /** Hides the sender under the picture while the bar names them. */
  replyBylineFade: SharedValue<number>;
}

export const MomentReplyBar = (_: Props) => null;

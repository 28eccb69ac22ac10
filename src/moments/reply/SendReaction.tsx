// Stand-in: no reaction can be sent yet, and no reply begun.

import type { PlayReactionsParams } from '../../reactions/ReactionsProvider';
import type { MomentItem } from '../feed/historyItems';

export const REACTION_BAR_HEIGHT = 56;

interface Props {
  moment: MomentItem;
  openMessageInput: () => void;
  /** Celebrities read no replies. */
  replyDisabled: boolean;
  /** The user is no longer in the group that the moment went to. */
  replyBlocked: boolean;
  emojiPickerVisible: boolean;
  onEmojiPickerOpen: () => void;
  onEmojiPickerClose: () => void;
  playReactions: (params: PlayReactionsParams) => boolean;
}

export const SendReaction = (_: Props) => null;

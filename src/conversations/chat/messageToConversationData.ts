import type { MomentOverlay } from '../../captions/display/momentOverlay';
import type { ChatMessage } from '../../messaging/chats/chatMessage';
import type { HistoryEntry } from '../../moments/store/historyEntry';

/** A row of a chat: a message with what the phone holds of the moment that it replies to. */
export interface ConversationMessageData extends ChatMessage {
  /** In milliseconds. */
  replyMomentTimestamp: number | null;
  videoUrl: string | null;
  overlays: MomentOverlay[] | null;
  caption: string | null;
}

type Moments = Readonly<Record<string, HistoryEntry | undefined>>;

export function messageToConversationData(
  message: ChatMessage,
  historyMoments: Moments,
  unsortedMoments: Moments,
): ConversationMessageData {
  const { replyMoment } = message;
  const moment = replyMoment ? (historyMoments[replyMoment] ?? unsortedMoments[replyMoment]) : undefined;
  return {
    ...message,
    replyMomentTimestamp: moment ? moment.date.seconds * 1000 : null,
    videoUrl: moment?.video_url || null,
    overlays: moment?.overlays ?? null,
    caption: moment?.caption || null,
  };
}

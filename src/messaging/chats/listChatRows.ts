import type { ChatMessage } from './chatMessage';

const HOUR = 60 * 60 * 1000;
/** Longer texts reach across the bubble anyway. */
const COUNTED_CHARACTERS = 22;
const ROOM_FOR_BADGE = 22;

/** A message and its place among those around it. */
export interface ChatRow {
  message: ChatMessage;
  /** Stands above the first message after an hour of silence. */
  showsTimestamp: boolean;
  /** Its sender's face stands beside the last message before somebody else speaks. */
  showsProfile: boolean;
  /** The picture that it answers, unless the message above it shows the same. */
  showsMoment: boolean;
  /** The one before is from the other person. */
  beginsTurn: boolean;
  /** Keeps the badge of a reaction off the bubble above. */
  reactionMargin: number;
}

const countCharacters = (message: ChatMessage | undefined) =>
  Math.min(message?.body.length ?? 0, COUNTED_CHARACTERS);

/** The badge sticks out of the bubble's upper corner, where a long message before it would lie. */
function getReactionMargin(message: ChatMessage, previous: ChatMessage | undefined, hasRoomAbove: boolean) {
  if (message.reactions.length === 0) return 0;
  if (hasRoomAbove || (message.replyMoment && message.thumbnailUrl)) return ROOM_FOR_BADGE;
  const [own, before] = [countCharacters(message), countCharacters(previous)];
  const overlaps =
    previous && previous.sender !== message.sender
      ? before + own + 1 >= COUNTED_CHARACTERS
      : own - 1 <= before;
  return overlaps ? ROOM_FOR_BADGE : 0;
}

/** How a chat shows its messages; both lists begin with the newest. */
export function listChatRows(messages: readonly ChatMessage[]): ChatRow[] {
  const isSameRun = (newer: ChatMessage | undefined, older: ChatMessage | undefined) =>
    newer !== undefined && older !== undefined && newer.createdAt - older.createdAt < HOUR;

  let newer: ChatRow | undefined;
  return messages.map((message, index) => {
    const previous = messages[index + 1];
    const showsTimestamp = !isSameRun(message, previous);
    const repeatsMoment =
      !showsTimestamp && previous?.sender === message.sender && previous.replyMoment === message.replyMoment;
    newer = {
      message,
      showsTimestamp,
      showsProfile:
        !isSameRun(newer?.message, message) || newer?.message.sender !== message.sender || newer.showsMoment,
      showsMoment: Boolean(
        message.replyMoment && message.thumbnailUrl && !message.deletedMoment && !repeatsMoment,
      ),
      beginsTurn: previous !== undefined && previous.sender !== message.sender,
      reactionMargin: getReactionMargin(message, previous, showsTimestamp),
    };
    return newer;
  });
}

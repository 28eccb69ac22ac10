import type { WireMessage, WireUpdate } from '../contract';

/** What somebody last did with their reaction to a message: one of the two times. */
interface StoredReaction {
  userId: string;
  emoji?: string;
  createdAt?: number;
  deletedAt?: number;
}

/** What the phone knows of a message. Only the server's times are in it: phones' clocks are wrong. */
export interface StoredMessage {
  id: string;
  groupId: string;
  senderId: string;
  clientToken: string | null;
  sentAt: number;
  /** The server's copy holds every change up to then; a single change that came later may stand beside it. */
  updatedAt: number;
  deletedAt: number | null;
  /** A page of the chat lacked it. Nobody has said that it was deleted, or when. */
  isDeletionInferred: boolean;
  bodyJson: string;
  reactions: readonly StoredReaction[];
}

const changedAt = ({ createdAt = 0, deletedAt = 0 }: StoredReaction) => Math.max(createdAt, deletedAt);

/** Of two changes the later one holds, whichever comes first; of two at once, the one that takes back. */
function putReaction(
  reactions: readonly StoredReaction[],
  change: StoredReaction,
): readonly StoredReaction[] {
  const current = reactions.find(({ userId }) => userId === change.userId);
  if (!current) return [...reactions, change];
  const lead = changedAt(change) - changedAt(current);
  const isLater = lead > 0 || (lead === 0 && !current.deletedAt && change.deletedAt !== undefined);
  return isLater ? reactions.map((reaction) => (reaction === current ? change : reaction)) : reactions;
}

export const activeReactions = (reactions: readonly StoredReaction[]) =>
  reactions.flatMap(({ userId, emoji, createdAt = 0, deletedAt }) =>
    emoji && !deletedAt ? { userId, emoji, createdAt } : [],
  );

export const messageActivityTimestamp = ({
  sentAt,
  reactions,
}: Pick<StoredMessage, 'sentAt' | 'reactions'>) =>
  Math.max(sentAt, ...activeReactions(reactions).map(({ createdAt }) => createdAt));

/** The server's copy of a message, as it is when the phone has nothing of it yet. */
export function toStoredMessage(groupId: string, message: WireMessage): StoredMessage {
  return {
    id: message.id,
    groupId,
    senderId: message.user_id,
    clientToken: message.client_token ?? null,
    sentAt: message.created_at,
    updatedAt: message.updated_at ?? message.created_at,
    deletedAt: null,
    isDeletionInferred: false,
    bodyJson: JSON.stringify(message.content ?? {}),
    reactions: (message.reactions ?? []).map(({ user_id, emoji, created_at }) => {
      return { userId: user_id, emoji, createdAt: created_at };
    }),
  };
}

/**
 * What is known after a copy from the server. It replaces what is older, also reactions that it lacks: they were
 * taken back. What is known from later stays. Copies come in any order, and some twice.
 */
export function mergeCopy(
  stored: StoredMessage | undefined,
  copy: StoredMessage,
  source: 'page' | 'update',
): StoredMessage {
  if (!stored) return copy;
  if (stored.deletedAt !== null) {
    // A page that shows a message again knows better than the one that lacked it; a late frame doesn't.
    const contradicts = source === 'page' && stored.isDeletionInferred;
    if (contradicts ? copy.updatedAt < stored.deletedAt : copy.updatedAt <= stored.deletedAt) return stored;
  } else if (copy.updatedAt <= stored.updatedAt) return stored;
  const later = stored.reactions.filter((reaction) => changedAt(reaction) > copy.updatedAt);
  return { ...copy, reactions: later.reduce(putReaction, copy.reactions) };
}

function mergeReaction(stored: StoredMessage, change: StoredReaction): StoredMessage {
  if (stored.deletedAt !== null || changedAt(change) <= stored.updatedAt) return stored;
  const reactions = putReaction(stored.reactions, change);
  return reactions === stored.reactions ? stored : { ...stored, reactions };
}

interface Deletion {
  id: string;
  groupId: string;
  deletedAt: number;
  isInferred?: boolean;
}

/** What is left of a deleted message: enough to know it again when an old copy of it comes late. */
export function mergeDeletion(stored: StoredMessage | undefined, deletion: Deletion): StoredMessage {
  const { id, groupId, deletedAt, isInferred = false } = deletion;
  if (stored?.deletedAt === null && stored.updatedAt > deletedAt) return stored;
  if (stored && stored.deletedAt !== null) {
    const isCertain = !stored.isDeletionInferred && stored.deletedAt >= deletedAt;
    if (isInferred || isCertain) return stored;
  }
  const { senderId = 'unknown', sentAt = deletedAt } = stored ?? {};
  return {
    id,
    groupId,
    senderId,
    clientToken: null,
    sentAt,
    updatedAt: deletedAt,
    deletedAt,
    isDeletionInferred: isInferred,
    bodyJson: '{}',
    reactions: [],
  };
}

/** Undefined for a reaction to a message that isn't here: its copy will bring the reaction along. */
export function mergeUpdate(
  stored: StoredMessage | undefined,
  { group_id: groupId, update }: WireUpdate,
): StoredMessage | undefined {
  switch (update.type) {
    case 'messageSent':
      return mergeCopy(stored, toStoredMessage(groupId, update.message), 'update');
    case 'messageDeleted':
      return mergeDeletion(stored, { id: update.message_id, groupId, deletedAt: update.deleted_at });
    case 'reactionAdded': {
      const { user_id: userId, emoji, created_at: createdAt } = update;
      return stored && mergeReaction(stored, { userId, emoji, createdAt });
    }
    case 'reactionRemoved':
      return stored && mergeReaction(stored, { userId: update.user_id, deletedAt: update.deleted_at });
  }
}

/** When the server made a change. */
export function getUpdateTime({ update }: WireUpdate): number {
  if (update.type === 'messageSent') return update.message.updated_at ?? update.message.created_at;
  return update.type === 'reactionAdded' ? update.created_at : update.deleted_at;
}

export const getMessageId = ({ update }: WireUpdate) =>
  update.type === 'messageSent' ? update.message.id : update.message_id;

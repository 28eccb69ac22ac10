/*
 * Checks the merge rules against random histories of a single message. Each seed makes a history,
 * delivers its changes shuffled and partly repeated, mixes in copies from random moments, and
 * compares the outcome with the server's last state. Only deletion and active reactions are
 * compared, not times or content.
 */
import { randomFrom } from '../../../../scripts/test/randomFrom';
import type { WireMessage, WireUpdate } from '../contract';
import { activeReactions, mergeCopy, mergeUpdate, type StoredMessage, toStoredMessage } from './mergeRules';

type Random = ReturnType<typeof randomFrom>;

/** What the server went through with one message: the copy that it gave after each change, and each change. */
function createHistory(random: Random) {
  // Each change below replaces this object instead of altering it, so the copies collected earlier
  // keep their state.
  let message: WireMessage = {
    id: 'm',
    user_id: 'ada',
    created_at: 1,
    updated_at: 1,
    content: {},
    reactions: [],
  };
  const copies = [message];
  const updates: WireUpdate['update'][] = [{ type: 'messageSent', message }];
  let isDeleted = false;
  for (let time = 2; time < 8 && !isDeleted; time++) {
    const user_id = random.pick(['ada', 'ben']);
    // A user has at most one reaction: a new one takes the place of the old.
    const others = (message.reactions ?? []).filter((reaction) => reaction.user_id !== user_id);
    isDeleted = random.isOnce(12);
    if (isDeleted) {
      updates.push({ type: 'messageDeleted', message_id: 'm', deleted_at: time });
    } else if (random.isOnce(3)) {
      message = { ...message, updated_at: time, reactions: others };
      updates.push({ type: 'reactionRemoved', message_id: 'm', user_id, deleted_at: time });
    } else {
      const reaction = { user_id, emoji: random.pick(['❤️', '😂']), created_at: time };
      message = { ...message, updated_at: time, reactions: [...others, reaction] };
      updates.push({ type: 'reactionAdded', message_id: 'm', ...reaction });
    }
    // A deletion leaves no copy, so the last copy shows the state before it and `isDeleted` has to
    // be returned as well.
    if (!isDeleted) copies.push(message);
  }
  return { copies, updates, isDeleted };
}

/**
 * Sorted, because the order in which reactions were merged doesn't matter. A missing message
 * counts as deleted.
 */
const look = (message: StoredMessage | undefined, isDeleted = message?.deletedAt !== null) =>
  isDeleted
    ? 'deleted'
    : activeReactions(message?.reactions ?? [])
        .map(({ userId, emoji }) => `${userId} ${emoji}`)
        .sort();

test('Whatever comes first, twice or late, a message ends up as the server has it', () => {
  for (let seed = 1; seed <= 3000; seed++) {
    const random = randomFrom(seed);
    const { copies, updates, isDeleted } = createHistory(random);
    const copy = () => toStoredMessage('g', random.pick(copies));
    // Every change arrives at least once, and some of the earliest arrive twice.
    const arrivals = [...updates, ...updates.slice(0, random.upTo(4))].sort(() => random.upTo(3) - 1);

    let stored = mergeCopy(undefined, copy(), 'page');
    for (const update of arrivals) {
      stored = mergeUpdate(stored, { group_id: 'g', update }) ?? stored;
      if (random.isOnce(3)) stored = mergeCopy(stored, copy(), random.pick(['page', 'update']));
    }
    const last = toStoredMessage('g', copies.at(-1) as WireMessage);
    // The seed is on both sides only so that a failure names the history to replay.
    expect([seed, look(stored)]).toEqual([seed, look(last, isDeleted)]);
  }
});

/*
 * These tests run the real group storage on a test database, with `createChatSync` on top and a
 * server of which each test writes only the answers it needs. What they check is order: a reaction
 * ahead of its page, a refetch that makes stored messages outdated, a group left while a page is
 * loading. They compare what `list` reads back from the storage, not calls that were made.
 */
import { createGroupsDatabase } from '../../../../scripts/test/groupsPhone';
import { reportDroppedRecords } from '../../../core/records';
import type { WireMessage, WireUpdate } from '../contract';
import type { GroupsServer } from '../groupsServer';
import { createGroupsStorage } from '../storage/createGroupsStorage';
import { activeReactions } from '../storage/mergeRules';
import { createChatSync } from './createChatSync';

const group_id = 'walks';
/**
 * `updated_at` equals `created_at`, so a reaction counts as newer than this copy only with a later
 * time.
 */
const message = (id: string, created_at: number): WireMessage => ({
  id,
  user_id: 'ben',
  created_at,
  updated_at: created_at,
  content: { type: 'text', content: id },
});

/**
 * The group is saved first, as messages of a group that the storage doesn't have are not kept. A
 * server method that the test leaves out is undefined, so calling it would throw.
 */
async function createPhone(server: Partial<GroupsServer>) {
  const storage = createGroupsStorage(await createGroupsDatabase());
  await storage.saveGroups([{ id: group_id, last_updated_at: 1, users: [] }]);
  const sync = createChatSync({
    storage,
    server: server as GroupsServer,
    onChanged: () => {},
    signal: new AbortController().signal,
  });
  // One string for each message, its id and then the reactions still in force: 'old ❤️'.
  const list = async () =>
    (await storage.listMessages(group_id, 100)).map(({ id, reactions }) =>
      [id, ...activeReactions(reactions).map(({ emoji }) => emoji)].join(' '),
    );
  return { storage, sync, list };
}

test('A reaction that overtakes the page with its message is not lost', async () => {
  // Does nothing until the server has been asked for the page, which then puts the real resolver
  // here.
  let deliverPage = () => {};
  const reaction: WireUpdate['update'] = {
    type: 'reactionAdded',
    message_id: 'old',
    user_id: 'cleo',
    emoji: '❤️',
    created_at: 9,
  };
  const { sync, list } = await createPhone({
    getGroupMessages: () =>
      new Promise((resolve) => {
        deliverPage = () => resolve({ messages: [message('old', 5)] });
      }),
    getGroupChatsUpdates: async () => ({ updates: [{ group_id, update: reaction }] }),
  });
  // Not awaited: the page has to be under way while the update arrives, or the reaction would not
  // be held for it. The reaction's time 9 lies after the message's 5; at 5 or earlier the merge
  // would take it as already contained in the copy.
  const page = sync.loadOlder(group_id);
  await sync.fetchUpdates();
  deliverPage();
  await page;
  expect(await list()).toEqual(['old ❤️']);
});

test('After more changes than the server tells one by one, nothing outdated stays', async () => {
  const { storage, sync, list } = await createPhone({
    getGroupChatsUpdates: async () => ({ refetches: [{ group_id }] }),
    getGroupMessages: async () => ({
      messages: [message('newest', 90), message('newer', 80)],
      before_timestamp: 80,
    }),
  });
  // Goes straight to the storage, as if from an earlier session.
  await storage.applyPage(group_id, {
    messages: [message('deleted since', 10), message('kept', 5)],
    removedIds: [],
    olderBefore: null,
  });
  await sync.fetchUpdates();
  expect([await list(), sync.hasOlder(group_id)]).toEqual([['newest', 'newer'], true]);

  // Whoever leaves meanwhile has nothing of it stored again.
  const page = sync.loadOlder(group_id);
  // The older page is still pending when the group is removed.
  await storage.saveGroups([], [group_id]);
  await page;
  await sync.receive({ group_id, update: { type: 'messageSent', message: message('late', 95) } });
  expect(await list()).toEqual([]);
});

test('An account that is deleted leaves its messages in the chat, and is no error', async () => {
  const report = jest.fn();
  reportDroppedRecords(report);
  const { sync, list } = await createPhone({});
  await sync.receive({ group_id, update: { type: 'messageSent', message: message('kept', 5) } });
  await sync.receive({ group_id, update: { type: 'userDeleted', user_id: 'ben', deleted_user_id: 'ben' } });
  expect([await list(), report.mock.calls]).toEqual([['kept'], []]);
});

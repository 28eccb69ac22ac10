/*
 * Runs the group matcher and getCta together, as the picker does, for the user "ada", and checks
 * the button's title and the type of its result. The titles are the English texts, so a change of
 * wording shows up here.
 */
import { findExistingGroupMatch } from '../../messaging/groups/findExistingGroupMatch';
import type { Group } from '../../messaging/groups/group';
import { getCta } from './getCta';

const group = (id: string, members: string[], name: string | null = null): Group => ({
  id,
  name,
  imageUrl: null,
  muted: false,
  users: members.map((userId) => ({ userId, joinedAt: 1 })),
  lastReadAt: null,
  lastUpdatedAt: 1,
  latestMessage: null,
});
const user = (uid: string, first_name: string) => ({ uid, first_name, last_name: '' });
const friends = { ben: user('ben', 'Ben'), cleo: user('cleo', 'Cleo'), dan: user('dan', 'Dan') };

/**
 * "walks" and "second" have the same members in a different order, and the former is expected to
 * win. The blank name of "unnamed" must count as none.
 */
const groups = [
  group('pair', ['ada', 'ben']),
  group('left', ['ben', 'dan']),
  group('walks', ['ada', 'ben', 'cleo'], ' Walks '),
  group('second', ['cleo', 'ada', 'ben']),
  group('unnamed', ['ada', 'cleo', 'dan'], '  '),
];

test.each([
  [[], undefined, undefined],
  [['nobody'], undefined, undefined],
  [['ben'], 'Chat with Ben', 'user'],
  [['cleo', 'ben'], 'Open Walks', 'existingGroup'],
  [['dan', 'cleo'], 'Open Group', 'existingGroup'],
  // Of this one the user is no member any more.
  [['ben', 'dan'], 'New Group', 'newGroup'],
  [['ben', 'cleo', 'dan'], 'New Group', 'newGroup'],
])('with %j picked the button says "%s"', (selection, title, type) => {
  // Without a cta both entries are undefined, which is what the first two rows expect.
  const cta = getCta(selection, friends, findExistingGroupMatch(selection, groups, 'ada'));
  expect([cta?.title, cta?.result.type]).toEqual([title, type]);
});

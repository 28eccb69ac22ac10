/*
 * Checks what becomes of a draft's first text when the draft is cleared: it is kept as refused and
 * may return with a later draft, or nothing is kept. The tests share the real stores, and each
 * ends by checking that ada has no unsent texts left.
 */
import { halfWrittenTexts } from '../messaging/composer/halfWrittenTexts';
import { unsentTexts } from '../messaging/unsentTexts';
import { changeDraftGroup, clearDraftGroup, getDraftGroup, startDraftGroup } from './draftGroup';

/**
 * 'ben' is missing here on purpose: as he is no friend, a new draft without him still matches the
 * text written to him and the others.
 */
const ada = { uid: 'ada', friends: { chloe: {}, dan: {}, eva: {}, finn: {} } };

/** Begins a group called "Lake", and gives the chat in which its first text is being written. */
function write(users: readonly string[], text: string) {
  startDraftGroup(users, ada);
  changeDraftGroup({ name: 'Lake' });
  const chat = { kind: 'group' as const, id: getDraftGroup()?.draftId ?? '' };
  halfWrittenTexts.set('ada', chat, text);
  return chat;
}

test.each([
  ['the same people', ['dan', 'eva', 'chloe'], true],
  ['fewer people', ['dan', 'eva'], false],
  ['all who are still friends', ['chloe', 'dan', 'eva'], true, ['ben']],
  ['more people', ['chloe', 'dan', 'eva', 'finn'], false],
])(
  'whether a first text that was left comes back into a draft for %s',
  (_, userUids, comesBack, strangers: string[] = []) => {
    // Leaving out chloe, still a friend, breaks the match, and so does adding finn, who wasn't
    // among the first users. The text stays in store either way, which is why it can be taken out
    // below.
    const chat = write(['chloe', 'dan', 'eva', ...strangers], 'Hello');
    clearDraftGroup(chat.id, 'ada');
    startDraftGroup(userUids, ada);
    const { draftId, name } = getDraftGroup() ?? {};
    expect([draftId === chat.id, name]).toEqual(comesBack ? [true, 'Lake'] : [false, null]);
    expect(unsentTexts.takeRefused('ada', chat)?.text).toBe('Hello');
    expect(unsentTexts.list('ada')).toEqual([]);
  },
);

// The blank text is dropped for having no words, 'Hello' because createdGroupId is already set.
test.each([
  ['without words', ' ', null],
  ['whose group is made', 'Hello', 'lake'],
])('nothing is left of a draft %s', (_, text, createdGroupId) => {
  const { id } = write(['chloe', 'dan'], text);
  changeDraftGroup({ createdGroupId });
  clearDraftGroup(id, 'ada');
  expect(unsentTexts.list('ada')).toEqual([]);
});

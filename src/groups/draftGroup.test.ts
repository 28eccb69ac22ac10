import { unsentTexts } from '../messaging/unsentTexts';
import { getDraftGroup, startDraftGroup } from './draftGroup';

test.each([
  ['the same people', ['dan', 'eva', 'chloe'], true],
  ['fewer people', ['dan', 'eva'], false],
  ['all who are still friends', ['chloe', 'dan', 'eva'], true, ['ben']],
  ['more people', ['chloe', 'dan', 'eva', 'finn'], false],
])(
  'whether a refused first text comes back into a draft for %s',
  (_, userUids, comesBack, strangers: string[] = []) => {
    const chat = { kind: 'group' as const, id: 'draft-old' };
    const users = ['chloe', 'dan', 'eva', ...strangers];
    unsentTexts.add('ada', {
      clientToken: chat.id,
      chat,
      text: 'Hello',
      writtenAt: 0,
      newGroup: { name: 'Lake', users },
      isRefused: true,
    });
    startDraftGroup(userUids, { uid: 'ada', friends: { chloe: {}, dan: {}, eva: {}, finn: {} } });
    const { draftId, name } = getDraftGroup() ?? {};
    expect([draftId === chat.id, name]).toEqual(comesBack ? [true, 'Lake'] : [false, null]);
    unsentTexts.takeRefused('ada', chat);
  },
);

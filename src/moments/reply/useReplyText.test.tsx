import { act, renderHook } from '@testing-library/react';
import { unsentTexts } from '../../messaging/unsentTexts';
import type { MomentItem } from '../feed/historyItems';
import { useReplyText } from './useReplyText';

jest.mock('../../session/AuthProvider', () => ({ useAuthState: () => ({ authUserId: 'ada' }) }));

const chat = { kind: 'friend' as const, id: 'ben' };
const refuse = (text: string, momentUid?: string) =>
  unsentTexts.add('ada', { clientToken: text, chat, text, momentUid, writtenAt: 0, isRefused: true });

const open = (moment: string) =>
  renderHook(() => useReplyText({ user: 'ben', canonical_uid: moment } as MomentItem)).result;

test('only a refused text about this photo comes back into its reply, each time until it is sent', () => {
  refuse('Written in the chat');
  refuse('What a view', 'hill');
  expect(open('lake').current.text).toBe('');
  const closed = open('hill');
  act(() => closed.current.setText(''));
  const reply = open('hill');
  expect(reply.current.text).toBe('What a view');
  act(reply.current.forgetText);
  expect([reply.current.text, open('hill').current.text]).toEqual(['', '']);
  expect(unsentTexts.list('ada')).toMatchObject([{ text: 'Written in the chat' }]);
});

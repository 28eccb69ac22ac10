import { act, renderHook } from '@testing-library/react';
import { unsentTexts } from '../unsentTexts';
import { useComposerText } from './useComposerText';

jest.mock('../../session/AuthProvider', () => ({ useAuthState: () => ({ authUserId: 'ada' }) }));

const refuse = (text: string, friend = 'ben') => {
  const chat = { kind: 'friend' as const, id: friend };
  unsentTexts.add('ada', { clientToken: text, chat, text, writtenAt: 0 });
  unsentTexts.markRefused('ada', text);
};

test('refused texts come back one after another, and never over what is being written', () => {
  refuse('To somebody else', 'cleo');
  refuse('First');
  refuse('Second');
  const { result } = renderHook(() => useComposerText('friend', 'ben'));
  const type = (text: string) => act(() => result.current[1](text));
  expect(result.current[0]).toBe('First');
  type('');
  expect(result.current[0]).toBe('Second');
  type('Something new');
  act(() => refuse('Third'));
  expect(result.current[0]).toBe('Something new');
  type('');
  expect(result.current[0]).toBe('Third');
});

import { act, renderHook } from '@testing-library/react';
import { clearMMKVUserData, dropUnsentOfOthers } from '../../core/MMKVStorage';
import { unsentTexts } from '../unsentTexts';
import { useComposerText } from './useComposerText';

let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => mockIsFocused }));
jest.mock('../../session/AuthProvider', () => ({ useAuthState: () => ({ authUserId: 'ada' }) }));

const refuse = (text: string, friend = 'ben') => {
  const chat = { kind: 'friend' as const, id: friend };
  unsentTexts.add('ada', { clientToken: text, chat, text, writtenAt: 0 });
  unsentTexts.markRefused('ada', text);
};

const open = (friend = 'ben') => renderHook(() => useComposerText('friend', friend)).result;

test('refused texts come back one after another, and never over what is being written', () => {
  refuse('To somebody else', 'cleo');
  refuse('First');
  refuse('Second');
  const result = open();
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

test('a refused text waits for a page that somebody sees', () => {
  mockIsFocused = false;
  refuse('Unseen', 'dan');
  expect(open('dan').current[0]).toBe('');
  mockIsFocused = true;
  expect(open('dan').current[0]).toBe('Unseen');
});

test('what is being written waits in its chat, on every page of it, until its writer signs out or another signs in', () => {
  const [page, again] = [open('eva'), open('eva')];
  act(() => page.current[1]('Half'));
  expect(again.current[0]).toBe('Half');
  expect(open('finn').current[0]).toBe('');
  // When the server has ended the session, the same person finds it again.
  clearMMKVUserData({ keepsUnsent: true });
  dropUnsentOfOthers('ada');
  expect(open('eva').current[0]).toBe('Half');
  dropUnsentOfOthers('ben');
  expect(open('eva').current[0]).toBe('');
  act(() => page.current[1]('Half'));
  clearMMKVUserData();
  expect(open('eva').current[0]).toBe('');
});

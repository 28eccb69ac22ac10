/*
 * Feeds the hook one list after another, a letter for each user, and reads back the order it
 * gives.
 */
import { renderHook } from '@testing-library/react';
import { useKeptOrder } from './useKeptOrder';

test('a photo that arrives moves nobody while people pick: who leaves goes, who is new comes last', () => {
  const listUids = (uids: string) => [...uids].map((uid) => ({ uid, first_name: uid, last_name: '' }));
  const { result, rerender } = renderHook((uids) => useKeptOrder(listUids(uids)), { initialProps: 'abc' });
  const see = (uids: string) => {
    rerender(uids);
    return result.current.map(({ uid }) => uid).join('');
  };
  expect(see('cab')).toBe('abc');
  // b has left and d is new: a and c keep places 0 and 2, d gets 3.
  expect(see('dca')).toBe('acd');
});

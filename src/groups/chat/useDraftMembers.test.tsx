/*
 * Checks that a draft's members follow the friends list. The rendered hook reads the draft from
 * its store and hands it to useDraftMembers, while the wrapper supplies the friends from a local
 * variable.
 */
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { FriendsContext, type FriendsContextValue } from '../../friends/FriendsProvider';
import { changeDraftGroup, startDraftGroup, useDraftGroup } from '../draftGroup';
import { useDraftMembers } from './useDraftMembers';

test('a new group loses who is no friend any more, but not while it is made, and closes with the last one', () => {
  // The wrapper reads this at each render, so a new array shows only after a rerender.
  let friends: string[] = ['ben', 'chloe', 'dan'];
  const close = jest.fn();
  startDraftGroup(friends, { uid: 'ada', friends: {} });
  const { result, rerender } = renderHook(
    () => {
      const draft = useDraftGroup();
      useDraftMembers(draft, close);
      return draft?.userUids;
    },
    {
      wrapper: ({ children }: { children: ReactNode }) => (
        <FriendsContext.Provider
          value={{ friends: Object.fromEntries(friends.map((uid) => [uid, {}])) } as FriendsContextValue}
        >
          {children}
        </FriendsContext.Provider>
      ),
    },
  );
  const leave = (uid: string) => {
    friends = friends.filter((friend) => friend !== uid);
    rerender();
  };
  leave('dan');
  expect(result.current).toEqual(['ben', 'chloe']);
  act(() => changeDraftGroup({ isCreateInFlight: true }));
  leave('chloe');
  expect(result.current).toEqual(['ben', 'chloe']);
  // Nobody leaves here: the change of the draft alone runs the effect again, and it now drops
  // chloe, who was kept while the draft was in flight.
  act(() => changeDraftGroup({ isCreateInFlight: false }));
  expect(result.current).toEqual(['ben']);
  expect(close).not.toHaveBeenCalled();
  leave('ben');
  expect(close).toHaveBeenCalled();
});

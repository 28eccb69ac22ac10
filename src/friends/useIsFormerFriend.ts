import { FriendsContext, type FriendsContextValue } from './FriendsProvider';

/** Whether somebody who isn't among the friends is known to be none. */
export const areFriendsLoaded = ({
  isKnown,
  loadingFriendsCount,
}: Pick<FriendsContextValue, 'isKnown' | 'loadingFriendsCount'>) => isKnown && loadingFriendsCount === 0;

/** Whether the user has a chat with somebody who is no friend any more, so that nothing can be said in it. */
export const useIsFormerFriend = (uid: string | undefined): boolean =>
  FriendsContext.useContextSelector(
    (value) => value !== null && uid !== undefined && areFriendsLoaded(value) && !(uid in value.friends),
  );

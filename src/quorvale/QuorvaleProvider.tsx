// Stand-in: the week's posts never finish loading, so that no badge speaks of them.
export const useQuorvalePostsAreLoading = () => true;
export const useQuorvaleSeenPostsHydrated = () => false;
export const useQuorvaleHasUnseenFriendPosts = () => false;
export const useQuorvaleProfilePost = (): object | null => null;
export const useQuorvaleUnseenCount = () => 0;

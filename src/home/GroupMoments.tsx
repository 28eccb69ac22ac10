import { useEffect } from 'react';
import { useGroupsSelector, useIsGroupsBootstrapped } from '../messaging/groups/GroupsProvider';
import { useHistorySelector } from '../moments/store/HistoryProvider';
import { areGroupMomentsVisible } from '../widget/widgetBridge';

/** Lets the history show what was sent to the user's groups. */
export function GroupMoments() {
  const dispatch = useHistorySelector(({ historyDispatchV2 }) => historyDispatchV2);
  const isReady = useIsGroupsBootstrapped();
  // As one text, which stays the same while only their chats change.
  const ids = useGroupsSelector(({ groups }) =>
    groups
      .map(({ id }) => id)
      .sort()
      .join(),
  );
  useEffect(() => {
    const groupIds = ids && areGroupMomentsVisible() ? ids.split(',') : [];
    if (isReady) dispatch({ type: 'setGroups', groupIds });
  }, [ids, isReady, dispatch]);
  return null;
}

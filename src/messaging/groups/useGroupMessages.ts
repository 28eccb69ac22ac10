import { useEffect, useState } from 'react';
import { emptyWindow } from './createChatWindows';
import { useGroupsClient } from './GroupsProvider';

/** The newest messages of a chat. `paginateGroupMessages` adds older ones. */
export function useGroupMessages(groupId: string, limit = 20) {
  const client = useGroupsClient();
  const [window, setWindow] = useState(emptyWindow);
  useEffect(() => client.observeMessages(groupId, limit, setWindow), [client, groupId, limit]);
  return window;
}

import { useIsFocused } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect } from 'react';
import type { ConversationStackParamList } from '../../navigation/routes';
import { Chat } from './Chat';
import { useFriendUid } from './useFriendUid';
import { useIsGone } from './useIsGone';

/** The chat of two friends. */
export function Conversation({
  route,
  navigation,
}: StackScreenProps<ConversationStackParamList, 'Conversation'>) {
  const { uid } = route.params;
  const friendUid = useFriendUid(uid);
  const isGone = useIsGone(uid);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isGone && isFocused) navigation.popTo('ConversationList');
  }, [isGone, isFocused, navigation]);
  // A push can lead the page on to another friend, for whom nothing that was begun here is meant.
  return <Chat key={uid} conversationUid={uid} friendUid={friendUid} />;
}

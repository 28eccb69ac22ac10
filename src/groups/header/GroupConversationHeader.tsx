/*
 * Chooses the header by the mode of the shown group: the finished one with avatar and title when
 * it is ready, and the draft one otherwise.
 */
import type { StackHeaderProps } from '@react-navigation/stack';
import type { ConversationStackParamList } from '../../navigation/routes';
import { useShownGroup } from '../chat/useShownGroup';
import { DraftGroupHeader } from './DraftGroupHeader';
import { ExistingGroupHeader } from './ExistingGroupHeader';

/** Names a group above its chat. */
export function GroupConversationHeader({ route, navigation }: StackHeaderProps) {
  const { groupId, mode, draft, isJustCreated } = useShownGroup(
    route.params as ConversationStackParamList['GroupConversation'],
  );
  // The key remounts the header when the group id changes, as it reads isJustCreated at mount and
  // would otherwise carry one group's entrance over to the next.
  return mode === 'ready' ? (
    <ExistingGroupHeader
      key={groupId}
      groupId={groupId}
      isJustCreated={isJustCreated}
      onBack={navigation.goBack}
    />
  ) : (
    <DraftGroupHeader draft={draft} onBack={navigation.goBack} />
  );
}

import type { NavigationProp } from '@react-navigation/native';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { accompanyText } from '../../messaging/accompanyText';
import { useGroupsClient } from '../../messaging/groups/GroupsProvider';
import type { ConversationStackParamList } from '../../navigation/routes';
import { useDialog } from '../../ui/dialog/Dialog';
import { changeDraftGroup, getDraftGroup } from '../draftGroup';

/**
 * Sends a text to a group. The first one to a draft makes the group, and leads the page on to it. What the server
 * refuses comes back into the input by itself.
 */
export function useGroupSender(groupId: string, navigation: NavigationProp<ConversationStackParamList>) {
  const client = useGroupsClient();
  const { openDialog } = useDialog();

  return async (text: string) => {
    const draft = getDraftGroup();
    if (draft?.draftId !== groupId) {
      const event = { source: 'conversations', type: 'group', group: groupId } as const;
      return accompanyText(client.sendMessage({ text, groupId }), event);
    }
    if (draft.isCreateInFlight) return;
    changeDraftGroup({ isCreateInFlight: true });
    // A notification may lead the page on to another chat meanwhile, where somebody writes by then.
    const isStillShown = () => getDraftGroup()?.draftId === groupId;
    try {
      const { name, userUids: users, draftId: draftGroupId } = draft;
      const createdGroupId = await client.createGroupWithInitialMessage({ draftGroupId, name, users, text });
      if (!isStillShown()) return;
      changeDraftGroup({ isCreateInFlight: false, createdGroupId });
      navigation.replaceParams({ groupId: createdGroupId });
    } catch (cause) {
      if (isStillShown()) changeDraftGroup({ isCreateInFlight: false });
      logger.error(new Error('Failed to create group', { cause }));
      const message = t('something_went_wrong');
      openDialog({ title: t('error'), message, buttons: [{ text: t('ok'), type: 'confirm' }] });
    }
  };
}

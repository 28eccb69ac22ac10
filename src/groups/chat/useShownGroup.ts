import type { ConversationStackParamList } from '../../navigation/routes';
import { useDraftGroup } from '../draftGroup';

/**
 * Which chat a page shows. Its own group wins: a draft outlives the making of its group, and the page may have
 * been led on to another one by then.
 */
export function useShownGroup(params: ConversationStackParamList['GroupConversation']) {
  const draft = useDraftGroup();
  if ('groupId' in params && params.groupId) {
    const { groupId } = params;
    const isJustCreated = draft?.createdGroupId === groupId;
    return {
      groupId,
      mode: 'ready' as const,
      draft: null,
      /** Stays the same while a draft becomes a group. */
      chatKey: isJustCreated ? draft.draftId : groupId,
      isJustCreated,
    };
  }
  const mode = draft?.isCreateInFlight ? ('creating' as const) : ('draft' as const);
  const draftId = draft?.draftId ?? '';
  return { groupId: draftId, mode, draft, chatKey: draftId, isJustCreated: false };
}

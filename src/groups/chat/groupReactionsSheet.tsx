/*
 * Lists in a sheet who reacted to a message and with which emoji. It is opened with a message but
 * follows the live one from the group's messages, so reactions that come or go show while it is
 * open. Members find a cross beside their own reaction; pressing it asks the client to remove it
 * and closes the sheet if nobody else has reacted.
 */
import { StyleSheet, View } from 'react-native';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { useGroupById, useGroupsClient } from '../../messaging/groups/GroupsProvider';
import type { GroupMessage } from '../../messaging/groups/group';
import { isGroupMember } from '../../messaging/groups/groupReadState';
import { getMemberName } from '../../messaging/groups/members/getMemberName';
import { useGroupMessages } from '../../messaging/groups/useGroupMessages';
import { getScreenSize } from '../../native/screen';
import { useAuthState } from '../../session/AuthProvider';
import { AvatarV2InnerCircle } from '../../ui/avatars/AvatarV2InnerCircle';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BackdropOpacity } from '../../ui/sheets/backdropOpacity';
import { closeSheet, defineSheet } from '../../ui/sheets/openSheets';
import { BrivetText } from '../../ui/text/BrivetText';
import { getLineHeight } from '../../ui/text/textMetrics';
import { useNamedUsers } from './useNamedUsers';

/** Who reacted to a message, and with what. The user can take their own reaction back. */
function GroupReactions({ message: opened }: { message: GroupMessage }) {
  const { groupId } = opened;
  const { authUserId } = useAuthState();
  const client = useGroupsClient();
  // Somebody who is not in the group can still read the list but gets no cross.
  const isMember = isGroupMember(useGroupById(groupId), authUserId);
  const { messages } = useGroupMessages(groupId);
  // The message handed over at opening is a snapshot. It serves only when the group's messages do
  // not contain that id, so the sheet has something to show either way.
  const message = messages.find(({ id }) => id === opened.id) ?? opened;
  const users = useNamedUsers(groupId, [message]);

  // The removal is not awaited, and a failure is logged without reopening the sheet.
  const takeBack = () => {
    client
      .removeReaction(message.id, groupId)
      .catch((cause) => logger.error(new Error('Failed to remove group reaction', { cause })));
    // Judged by the reactions of this render, in which the user's own is still present, as its row
    // holds the button. If Ada has reacted too, the sheet stays open; if all are the user's,
    // nothing would be left to list.
    if (message.reactions.every(({ userId }) => userId === authUserId)) closeSheet(groupReactionsSheet);
  };

  return (
    <View style={{ minHeight: 0.25 * getScreenSize().height }}>
      {message.reactions.length === 0 && (
        <BrivetText variant="body" weight={400} color="WHITE40" textAlign="center" style={styles.nothing}>
          {t('no_reactions_yet')}
        </BrivetText>
      )}
      {message.reactions.map(({ userId, emoji }) => (
        <View key={userId} style={styles.row}>
          <AvatarV2InnerCircle
            contactOrUser={users.get(userId)}
            innerCircleExactSize={40}
            placeholderBgColor={colors.DARK_GRAY}
          />
          <BrivetText variant="body" weight={500} style={styles.name}>
            {getMemberName(users.get(userId), userId, authUserId)}
          </BrivetText>
          <BrivetText weight={400} fontSize={22} lineHeight={getLineHeight(22)}>
            {emoji}
          </BrivetText>
          {userId === authUserId && isMember && (
            <HapticPressable
              onPress={takeBack}
              hitSlop={8}
              accessibilityLabel={t('remove')}
              style={styles.remove}
            >
              <BrivetText
                weight={400}
                fontSize={18}
                lineHeight={getLineHeight(18)}
                color="WHITE80"
                style={styles.cross}
              >
                ×
              </BrivetText>
            </HapticPressable>
          )}
        </View>
      ))}
      <BottomInsetPlaceholder />
    </View>
  );
}

/**
 * The same object opens the sheet from the chat and closes it in takeBack. The component's minimum
 * height and this maximum keep the content between a quarter and three quarters of the screen:
 * from 200 to 600 on one 800 high.
 */
export const groupReactionsSheet = defineSheet(GroupReactions, () => ({
  title: t('reactions_title'),
  backdropOpacity: BackdropOpacity.SEE_THROUGH,
  maxDynamicContentSize: 0.75 * getScreenSize().height,
  enableCloseOnOpenFromWidget: true,
}));

/**
 * The name takes all the free width and so pushes emoji and cross to the right edge. The cross is
 * a circle of 28, which its hitSlop of 8 on each side widens to 44 for the finger.
 */
const styles = StyleSheet.create({
  nothing: { padding: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10, paddingHorizontal: 20 },
  name: { flex: 1 },
  remove: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.WHITE10,
  },
  cross: { marginTop: -1 },
});

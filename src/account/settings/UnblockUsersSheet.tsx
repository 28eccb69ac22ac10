/*
 * Lists the blocked users with a button in each row, or a notice when there are none. Nothing here
 * takes a row away: a row asks for its user to be unblocked, and goes once useBlockedUsers returns
 * a list without them. Each row keeps its own loading state, so several requests can be under way
 * side by side.
 */
import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logger } from '../../core/logger';
import { type BlockedUser, useBlockedUsers } from '../../friends/blocked/BlockedUsersProvider';
import { unblockUser } from '../../friends/blocked/unblockUser';
import { t } from '../../i18n/t';
import { AvatarV2 } from '../../ui/avatars/AvatarV2';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { SecondaryActionButton } from '../../ui/buttons/SecondaryActionButton';
import { useDialog } from '../../ui/dialog/Dialog';
import { defineSheet } from '../../ui/sheets/openSheets';
import { BrivetText } from '../../ui/text/BrivetText';
import { BrivetTextWithEllipsis } from '../../ui/text/BrivetTextWithEllipsis';

/** The people whom the user has blocked. Whoever is unblocked leaves with the server's next word. */
function UnblockUsersSheet() {
  const { blockedUsers } = useBlockedUsers();
  // Checked at every render, so the notice takes the list's place as soon as the last person is
  // gone from it.
  if (blockedUsers.length === 0) return <NobodyBlocked />;
  return (
    <BottomSheetFlatList
      data={blockedUsers}
      keyExtractor={({ uid }: BlockedUser) => uid}
      renderItem={({ item }: { item: BlockedUser }) => <BlockedUserRow user={item} />}
      ListFooterComponent={BottomInsetPlaceholder}
      overScrollMode="always"
    />
  );
}

const NobodyBlocked = () => (
  <View style={styles.nobody}>
    <BrivetText variant="title2" weight={700} color="WHITE80" textAlign="center">
      {t('no_blocked_accounts')}
    </BrivetText>
    <BrivetText variant="title3" weight={600} color="WHITE60" textAlign="center">
      {t('you_can_block_someone_from_the_friends_page')}
    </BrivetText>
  </View>
);

/**
 * The defaults step in for undefined, but not for null. With only the first name "Ana" the text is
 * "Ana " before trim and "Ana" after it.
 */
function BlockedUserRow({ user: { uid, firstName = '', lastName = '' } }: { user: BlockedUser }) {
  const { openDialog } = useDialog();
  const [isLoading, setLoading] = useState(false);

  // After a success the button goes on loading, because the row is about to leave with the next
  // list. Ending it here would offer to unblock the same person once more.
  async function unblock() {
    setLoading(true);
    try {
      await unblockUser({ user_uid: uid });
    } catch (cause) {
      logger.error(new Error('Error unblocking user', { cause }));
      // Only a failure ends the loading, so that the user can try again. The cause goes to the
      // log, and the dialog is the same for every cause.
      setLoading(false);
      openDialog({
        title: t('couldnt_unblock_user'),
        message: t('make_sure_your_device_is_connected_to_the_internet_and_try_again'),
        buttons: [{ text: t('ok') }],
      });
    }
  }

  return (
    <View style={styles.row}>
      <AvatarV2 size="md" contactOrUser={{ first_name: firstName, last_name: lastName }} />
      <BrivetTextWithEllipsis variant="body" weight={600} style={styles.name}>
        {`${firstName} ${lastName}`.trim()}
      </BrivetTextWithEllipsis>
      <SecondaryActionButton loading={isLoading} onPress={unblock}>
        {t('unblock')}
      </SecondaryActionButton>
    </View>
  );
}

/**
 * The list scrolls by itself, hence no scrolling in the container. The options have to stay in a
 * callback: styles is declared further down and can't be read yet while this statement runs.
 */
export const unblockUsersSheet = defineSheet(UnblockUsersSheet, () => ({
  title: t('blocked_accounts'),
  titleSize: 'large',
  fullScreen: true,
  disableContainerScroll: true,
  contentContainerStyle: styles.fill,
}));

/**
 * The bottom padding of 80 in nobody moves its centred text up by half of that, 40 above the true
 * middle.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  nobody: { flex: 1, justifyContent: 'center', gap: 8, paddingHorizontal: 32, paddingBottom: 80 },
  row: { height: 84, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 18 },
  name: { flex: 1 },
});

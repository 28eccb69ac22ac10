/*
 * Offers the friends who are not in the group yet and adds the picked one through the groups
 * client. The pick is kept as a uid, but the selection is worked out anew from it and the current
 * candidates, and both the button and the request go by that. Success leads back; a full group or
 * a failed request opens a dialog and leaves the sheet open.
 */
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { useGroupsClient } from '../../messaging/groups/GroupsProvider';
import type { Group } from '../../messaging/groups/group';
import { useRankedFriends } from '../../moments/feed/useRankedFriends';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { useDialog } from '../../ui/dialog/Dialog';
import { BrivetText } from '../../ui/text/BrivetText';
import { FriendGrid } from '../picker/FriendGrid';
import { groupsUserLimit } from '../remoteValues';

interface Props {
  group: Group;
  onBack: () => void;
}

/** Adds one friend at a time to a group. */
export function AddUserToGroupSheet({ group, onBack }: Props) {
  const client = useGroupsClient();
  const { openDialog } = useDialog();
  // Rebuilt only when the users change, so the hook below gets the same Set in between.
  const memberUids = useMemo(() => new Set(group.users.map(({ userId }) => userId)), [group.users]);
  const candidates = useRankedFriends(memberUids);
  const [pickedUid, setPickedUid] = useState<string | null>(null);
  // Not who has been added by somebody else, or is no friend any more.
  const selectedUid = candidates.find(({ uid }) => uid === pickedUid)?.uid;
  const [loading, setLoading] = useState(false);
  // A second press on the picked friend clears the pick, and a press on another replaces it. The
  // updater reads the latest pick, so the callback never has to change.
  const press = useCallback((uid: string) => setPickedUid((picked) => (picked === uid ? null : uid)), []);
  const showError = (message: string) =>
    openDialog({ title: t('error'), message, buttons: [{ text: t('ok') }] });

  async function add() {
    if (!selectedUid) return;
    // Others may fill the group while this is open, so the size is checked at the press. With a
    // limit of 10, a group of 9 passes and one of 10 is refused, before loading begins.
    if (group.users.length >= groupsUserLimit()) return showError(t('group_invite_max_reached'));
    setLoading(true);
    try {
      await client.addUser(selectedUid, group.id);
      onBack();
    } catch (cause) {
      logger.error(new Error('Failed to add user to group', { cause }));
      showError(t('failed_to_add_member'));
    } finally {
      setLoading(false);
    }
  }

  return (
    <View style={styles.page}>
      <BrivetText weight={700} fontSize={24} textAlign="center" style={styles.title}>
        {t('add_to_group_title')}
      </BrivetText>
      <FriendGrid
        friends={candidates}
        selectedUids={selectedUid ? [selectedUid] : []}
        onPressFriend={press}
        emptyText={t('no_friends_to_add')}
        button={
          <BrivetButtonV2
            size="large"
            fullWidth
            backgroundColor="gold"
            textColor="dark"
            disabled={!selectedUid}
            loading={loading}
            onPress={add}
            style={styles.button}
          >
            {t('add_to_group')}
          </BrivetButtonV2>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { marginBottom: 16 },
  button: { height: 60, borderRadius: 30 },
});

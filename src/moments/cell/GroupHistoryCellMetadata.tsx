import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { GroupAvatar } from '../../messaging/groups/members/GroupAvatar';
import { useGroupTitle } from '../../messaging/groups/members/useGroupTitle';
import { useAuthState } from '../../session/AuthProvider';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';
import { BrivetTextWithEllipsis } from '../../ui/text/BrivetTextWithEllipsis';
import { useGroupMomentSender } from '../activity/useGroupMomentSender';
import type { MomentItem } from '../feed/historyItems';
import { BOTTOM_DATA_HEIGHT } from './HistoryCellBottomData';

interface Props {
  groupId: string;
  moment: MomentItem;
  /** The moment's age, as text. */
  createdAt: string;
}

/** To which group a moment went, who of it sent it, and when. */
export function GroupHistoryCellMetadata({ groupId, moment, createdAt }: Props) {
  const { authUserId } = useAuthState();
  const sender = useGroupMomentSender(moment);
  const senderFirstName = moment.user === authUserId ? t('you') : sender?.first_name;
  return (
    <>
      <GroupAvatar groupId={groupId} size={BOTTOM_DATA_HEIGHT} primaryUserId={moment.user} />
      <View style={styles.texts}>
        <BrivetTextWithEllipsis variant="callout" weight={700}>
          {useGroupTitle(groupId)}
        </BrivetTextWithEllipsis>
        <View style={styles.sender}>
          {senderFirstName && (
            <>
              <BrivetTextWithEllipsis variant="callout" weight={600} color="WHITE40" style={styles.name}>
                {senderFirstName}
              </BrivetTextWithEllipsis>
              <View style={styles.dot} />
            </>
          )}
          <BrivetText variant="callout" weight={600} color="WHITE40" numberOfLines={1} style={styles.age}>
            {createdAt}
          </BrivetText>
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  texts: { flexShrink: 1 },
  sender: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1 },
  age: { flexShrink: 0 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: colors.WHITE40 },
});

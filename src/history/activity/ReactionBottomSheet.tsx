/*
 * Builds the bottom sheet that lists the people behind a set of activities, one row for each
 * sender. The list is split by sender, and each row gets only its own share, from which it draws
 * the picture, the name and the last few distinct emojis. The rows keep no state of their own, and
 * `reactionSheet` is the one thing exported.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { getScreenSize } from '../../native/screen';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BackdropOpacity } from '../../ui/sheets/backdropOpacity';
import { defineSheet } from '../../ui/sheets/openSheets';
import { BrivetText } from '../../ui/text/BrivetText';
import { type Activity, getEmojis, getSenders } from './describeActivity';
import { FriendFace } from './FriendFace';
import { useFriendName } from './useFriendName';

interface Props {
  activities: readonly Activity[];
}

/** Everybody who did something with a photo of the user's own, each once. */
function ReactionBottomSheet({ activities }: Props) {
  return (
    <View style={{ minHeight: 0.35 * getScreenSize().height }}>
      {getSenders(activities).map((uid) => (
        <ReactionBottomSheetItem
          key={uid}
          senderUid={uid}
          activities={activities.filter(({ senderUid }) => senderUid === uid)}
        />
      ))}
      <BottomInsetPlaceholder />
    </View>
  );
}

/**
 * On a screen 800 high the list takes up at least 280, and the limit given for the content is 600,
 * so a single sender still fills a fair part of the screen.
 */
export const reactionSheet = defineSheet(ReactionBottomSheet, () => ({
  title: t('activity'),
  backdropOpacity: BackdropOpacity.SEE_THROUGH,
  maxDynamicContentSize: 0.75 * getScreenSize().height,
}));

/**
 * Here `activities` holds this sender's entries alone. The row doesn't filter again, so a mixed
 * list would put other people's emojis beside this name.
 */
interface ItemProps extends Props {
  senderUid: string;
}

function ReactionBottomSheetItem({ senderUid, activities }: ItemProps) {
  const getName = useFriendName();
  // Repeats are dropped before the last three are taken: 🔥 💛 🔥 😂 😍 leaves 💛 😂 😍. This also keeps
  // the emojis unique as keys. Somebody who only looked has none.
  return (
    <View style={styles.row}>
      <FriendFace uid={senderUid} innerCircleExactSize={42} />
      <View style={styles.texts}>
        <BrivetText variant="body" weight={600} numberOfLines={1}>
          {getName(senderUid)}
        </BrivetText>
        <View style={styles.viewed}>
          <BrivetText variant="footnote" weight={500} color="WHITE70">
            {t('viewed')}
          </BrivetText>
          <BrivetVectorDrawable resourceName="ic_activity_sparkles" style={styles.sparkles} />
        </View>
      </View>
      {getEmojis(activities)
        .slice(-3)
        .map((emoji) => (
          <BrivetText key={emoji} weight={400} fontSize={24} lineHeight={32}>
            {emoji}
          </BrivetText>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 24, paddingVertical: 8 },
  texts: { flex: 1 },
  viewed: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  sparkles: { width: 12, height: 12, tintColor: colors.GOLD_PRIMARY },
});

/*
 * Shows a sheet with one line for each person who reacted to a photo: avatar, name and their
 * latest emojis. The photo's reactions go through listReactors, which groups them by user, and the
 * uids it yields are then used to look up the people. Reactions that come in while the sheet is
 * open change the list, since it is worked out anew on each render.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { AvatarV2InnerCircle } from '../../ui/avatars/AvatarV2InnerCircle';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { BackdropOpacity } from '../../ui/sheets/backdropOpacity';
import { defineSheet } from '../../ui/sheets/openSheets';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import { useQuorvaleReactionsByPostItem } from '../QuorvaleProvider';
import { useQuorvalePeople } from '../useQuorvalePeople';
import { listReactors } from './listReactors';
import { ReactionEmoji } from './ReactionEmoji';

/**
 * Further emojis of the same person are left out, the oldest ones first, because listReactors puts
 * the newest in front.
 */
const MOST_EMOJIS = 3;

/** Who reacted to a photo, and with what. */
function QuorvaleReactions({ postItemUid }: { postItemUid: string }) {
  const { appHeight } = useDimensions();
  const reactors = listReactors(useQuorvaleReactionsByPostItem(postItemUid) ?? []);
  const getPerson = useQuorvalePeople(reactors.map(({ uid }) => uid));
  // A short list still takes 35% of the height: 280 of 800.
  return (
    <View style={{ minHeight: 0.35 * appHeight }}>
      <View style={styles.lines}>
        {reactors.map(({ uid, reactions }) => {
          const person = getPerson(uid);
          // Somebody who can't be looked up, or not yet, gets no line.
          if (!person) return null;
          // The emoji can serve as key because listReactors leaves each only once per person. The
          // line's gap of 8 also applies between emojis, so a margin of -16 makes them overlap by
          // 8.
          return (
            <View key={uid} style={styles.line}>
              <AvatarV2InnerCircle contactOrUser={person} innerCircleExactSize={38} />
              <BrivetText variant="body" weight={600} numberOfLines={1} style={styles.name}>
                {`${person.first_name} ${person.last_name}`}
              </BrivetText>
              {reactions.slice(0, MOST_EMOJIS).map(({ reaction, rotation }, index) => (
                <View key={reaction} style={{ zIndex: MOST_EMOJIS - index, marginLeft: index && -16 }}>
                  <ReactionEmoji emoji={reaction} size={44} rotation={rotation} />
                </View>
              ))}
            </View>
          );
        })}
      </View>
      <BottomInsetPlaceholder />
    </View>
  );
}

export const reactionsSheet = defineSheet(QuorvaleReactions, () => ({
  title: t('reactions'),
  backdropOpacity: BackdropOpacity.SEE_THROUGH,
  enableCloseOnOpenFromWidget: true,
}));

const styles = StyleSheet.create({
  lines: { gap: 24, paddingHorizontal: 24, paddingVertical: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
});

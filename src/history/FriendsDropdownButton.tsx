/*
 * Shows the first name of the entry that the history is filtered by, next to an arrow that follows
 * the modal's visibility. The name comes from the history store and the open state from the
 * parent, so the button itself keeps only the arrow's angle.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useHistorySelector } from '../moments/store/HistoryProvider';
import { colors } from '../ui/colors';
import { BrivetVectorDrawable } from '../ui/icons/VectorDrawable';
import { BrivetTextWithEllipsis } from '../ui/text/BrivetTextWithEllipsis';
import { useDimensions } from '../ui/useDimensions';

/** Whose moments the history shows; the chevron turns while the list of friends is open. */
export function FriendsDropdownButton({ friendFilterModalVisible }: { friendFilterModalVisible: boolean }) {
  const { appWidth } = useDimensions();
  // A uid that isn't among the friends gives undefined, and the label then stays empty.
  const name = useHistorySelector(
    ({ friends, friendFilterUid }) => friends.find(({ uid }) => uid === friendFilterUid)?.first_name,
  );
  const turn = useSharedValue(0);
  useEffect(() => {
    // Opening turns the arrow counterclockwise and closing brings it back the same way. A change
    // in the middle of a turn goes on from the angle reached so far.
    turn.value = withTiming(friendFilterModalVisible ? -180 : 0, { duration: 200 });
  }, [turn, friendFilterModalVisible]);
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.value}deg` }] }));

  return (
    <View style={styles.row}>
      <BrivetTextWithEllipsis
        variant="body"
        weight={700}
        style={{ letterSpacing: 0.5, maxWidth: appWidth / 3 }}
      >
        {name}
      </BrivetTextWithEllipsis>
      <Animated.View style={[styles.chevron, turned]}>
        <BrivetVectorDrawable resourceName="ic_arrow_down" style={styles.arrow} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  chevron: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 14, height: 9, tintColor: colors.WHITE90 },
});

/*
 * Draws a place in a list as a row with its name and, if it has one, a subtitle. A press hands the
 * whole item back, so the parent can share one handler among rows.
 */
import { Pressable, StyleSheet } from 'react-native';
import { colors } from '../../../ui/colors';
import { BrivetText } from '../../../ui/text/BrivetText';
import type { MomentOverlayListedLocation } from '../../catalogue/overlayData';

interface Props {
  item: MomentOverlayListedLocation;
  onPress: (item: MomentOverlayListedLocation) => void;
}

export const LocationListItem = ({ item, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    onPress={() => onPress(item)}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <BrivetText variant="body" weight={700} numberOfLines={1}>
      {item.name}
    </BrivetText>
    {item.subtitle && (
      <BrivetText variant="footnote" weight={500} color="WHITE60" numberOfLines={1}>
        {item.subtitle}
      </BrivetText>
    )}
  </Pressable>
);

/**
 * The minimum height keeps a row without a subtitle from getting too low to press with ease.
 */
const styles = StyleSheet.create({
  row: { minHeight: 52, justifyContent: 'center', gap: 2, padding: 12, borderRadius: 16 },
  pressed: { backgroundColor: colors.WHITE08 },
});

import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HapticPressable } from '../buttons/HapticPressable';
import { colors } from '../colors';
import { BrivetText } from '../text/BrivetText';
import { BrivetTextWithEllipsis } from '../text/BrivetTextWithEllipsis';

interface Props {
  icon: ReactNode;
  title: string;
  subtitle?: string;
  /** Stands at the end of the row. */
  action?: ReactNode;
  disabled?: boolean;
  onPress: () => void;
  /** The corners that the row has in its block of banners. */
  style?: StyleProp<ViewStyle>;
}

/** An invitation above the settings. */
export const Banner = ({ icon, title, subtitle, action, disabled, onPress, style }: Props) => (
  <HapticPressable
    accessibilityLabel={title}
    disabled={disabled}
    onPress={onPress}
    style={[styles.banner, StyleSheet.flatten(style)]}
  >
    <View style={styles.icon}>{icon}</View>
    <View style={styles.text}>
      <BrivetText variant="body" weight={600}>
        {title}
      </BrivetText>
      {subtitle !== undefined && (
        <BrivetTextWithEllipsis variant="footnote" weight={600} color="WHITE50">
          {subtitle}
        </BrivetTextWithEllipsis>
      )}
    </View>
    {action}
  </HapticPressable>
);

const styles = StyleSheet.create({
  banner: {
    width: '100%',
    flexDirection: 'row',
    // On a narrow phone a long action gets a line of its own, rather than cut the title's words.
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 18,
    paddingHorizontal: 16,
    backgroundColor: colors.WHITE10,
  },
  icon: { width: 38, height: 38, alignItems: 'center', justifyContent: 'center' },
  text: { flexGrow: 1, flexShrink: 1, flexBasis: 90, gap: 4 },
});

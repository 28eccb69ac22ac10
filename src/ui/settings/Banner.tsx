import type { ReactNode } from 'react';
import { PixelRatio, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HapticPressable } from '../buttons/HapticPressable';
import { colors } from '../colors';
import { BrivetText } from '../text/BrivetText';

interface Props {
  icon: ReactNode;
  /** Stands before the title. */
  titleIcon?: ReactNode;
  title: string;
  subtitle?: string;
  /** One unless given; what doesn't fit is cut off. */
  subtitleLines?: number;
  /** Stands at the end of the row. */
  action?: ReactNode;
  disabled?: boolean;
  onPress: () => void;
  /** The corners that the row has in its block of banners. */
  style?: StyleProp<ViewStyle>;
}

/** An invitation above the settings. */
export const Banner = ({
  icon,
  titleIcon,
  title,
  subtitle,
  subtitleLines = 1,
  action,
  disabled,
  onPress,
  style,
}: Props) => (
  <HapticPressable
    accessibilityLabel={title}
    disabled={disabled}
    onPress={onPress}
    style={[styles.banner, StyleSheet.flatten(style)]}
  >
    <View style={styles.icon}>{icon}</View>
    <View style={styles.text}>
      <View style={styles.title}>
        {titleIcon}
        <BrivetText variant="body" weight={600} style={styles.words}>
          {title}
        </BrivetText>
      </View>
      {subtitle !== undefined && (
        <BrivetText variant="footnote" weight={600} color="WHITE50" numberOfLines={subtitleLines}>
          {subtitle}
        </BrivetText>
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
  text: { flexGrow: 1, flexShrink: 1, flexBasis: 90 * PixelRatio.getFontScale(), gap: 4 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  words: { flexShrink: 1 },
});

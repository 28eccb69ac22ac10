/*
 * Draws a pill with an icon and, behind it, a name on one line or a spinner. The name sits in a
 * MarqueeContainer, which lets it run when it is wider than its place. The size picks the height,
 * the side padding and the text style, but the caller gives the icon its own measures.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { colors } from '../../ui/colors';
import {
  BrivetVectorDrawable,
  type VectorDrawableName,
  type VectorDrawableStyle,
} from '../../ui/icons/VectorDrawable';
import { type CaptionSize, captionStyles, getCaptionSizeStyles } from './captionStyles';
import { MarqueeContainer } from './MarqueeContainer';

interface Props {
  icon: VectorDrawableName;
  iconStyle: VectorDrawableStyle;
  /**
   * Also the key of the marquee, so a new name starts from its beginning.
   */
  name: string;
  underlined?: boolean;
  /** Whether a long name may move. */
  playing?: boolean;
  /** Shows a spinner in place of the name. */
  isLoading?: boolean;
  size: CaptionSize;
}

/** A name of any length behind its icon. */
export function IconPill({ icon, iconStyle, name, underlined, playing, isLoading, size }: Props) {
  const { room, text } = getCaptionSizeStyles(size);
  // The marquee is mounted anew when the name changes or loading ends, so each name stands still
  // for 500 ms first. Leaving `playing` out lets it move, as the container takes true by default.
  // A line measured at 200 in a place of 120 travels 200 + 1 + 32 = 233 points per round, about
  // 5.8 seconds at 40 points per second.
  return (
    <View style={room}>
      <View
        style={[
          captionStyles.captionInnerContent,
          styles.pill,
          size === 'small' ? styles.small : styles.medium,
        ]}
      >
        <BrivetVectorDrawable resourceName={icon} style={iconStyle} />
        {isLoading ? (
          <ActivityIndicator size="small" color={colors.WHITE80} style={styles.spinner} />
        ) : (
          <MarqueeContainer key={name} marqueeDelay={500} playing={playing}>
            <Text
              numberOfLines={1}
              style={[captionStyles.text, text, styles.name, underlined && styles.underlined]}
            >
              {name}
            </Text>
          </MarqueeContainer>
        )}
      </View>
    </View>
  );
}

/**
 * The radius is far more than half of either height (13 and 18.5), which makes the ends fully
 * round. The name's padding lies inside the marquee and counts towards the measured length. The
 * spinner's margin equals it, so both begin equally far from the icon.
 */
const styles = StyleSheet.create({
  pill: { borderRadius: 999, backgroundColor: colors.CAPTION_REGULAR_BG },
  small: { height: 26, paddingHorizontal: 6 },
  medium: { height: 37, paddingHorizontal: 8 },
  spinner: { marginLeft: 8 },
  name: { paddingHorizontal: 8 },
  underlined: { textDecorationLine: 'underline' },
});

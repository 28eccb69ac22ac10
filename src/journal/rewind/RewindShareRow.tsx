/*
 * Draws a row of round buttons that send a finished film to other apps. A constant table gives the
 * label, destination, icon and background for each button, and the component maps over it, so a
 * new target is a new entry and needs no new markup. A press passes the film on together with the
 * destination of its entry. The row keeps no state of its own.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable, type VectorDrawableName } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import { type RewindFile, type RewindShareDestination, shareRewindVideo } from './shareRewindVideo';

interface RewindShareTarget {
  /**
   * Serves as translation key, accessibility label and React key at once, so two targets must not
   * share one.
   */
  label: 'messages' | 'rewind_share_story' | 'snapchat' | 'others';
  destination: RewindShareDestination;
  icon: VectorDrawableName;
  iconWidth: number;
  iconHeight: number;
  /**
   * At least two colours, because a gradient needs both ends.
   */
  background: readonly [string, string, ...string[]];
}

/**
 * The same colour at both ends gives a flat circle, so plain and colourful targets share one
 * component. `as const` keeps the pair a tuple; a bare `string[]` would not fit `background`.
 */
const plain = (color: string) => [color, color] as const;

/**
 * The order here is the order on screen.
 */
const targets: readonly RewindShareTarget[] = [
  {
    label: 'messages',
    destination: 'messages',
    icon: 'img_social_messages',
    iconWidth: 34,
    iconHeight: 34,
    background: plain(colors.WHITE),
  },
  {
    label: 'rewind_share_story',
    destination: 'instagram',
    icon: 'ic_instagram',
    iconWidth: 32,
    iconHeight: 32,
    background: ['#FEDA75', '#FA7E1E', '#D62976', '#962FBF', '#4F5BD5'],
  },
  {
    label: 'snapchat',
    destination: 'snapchat',
    icon: 'ic_snapchat',
    iconWidth: 32,
    iconHeight: 32,
    background: plain('#FFFC00'),
  },
  {
    label: 'others',
    destination: 'generic',
    icon: 'ic_share',
    iconWidth: 22.5,
    iconHeight: 25,
    background: plain(colors.WHITE20),
  },
];

/** The apps to which people send their film. */
export function RewindShareRow({ file }: { file: RewindFile }) {
  // The bottom inset comes on top of the fixed 24: an inset of 34 makes 58.
  const { insets } = useDimensions();
  return (
    <View style={[styles.row, { paddingBottom: 24 + insets.bottom }]}>
      {targets.map(({ label, destination, icon, iconWidth, iconHeight, background }) => (
        <HapticPressable
          key={label}
          style={styles.target}
          accessibilityLabel={t(label)}
          onPress={() => shareRewindVideo(file, destination)}
        >
          <LinearGradient colors={background} start={BOTTOM_LEFT} end={TOP_RIGHT} style={styles.circle}>
            <BrivetVectorDrawable resourceName={icon} style={{ width: iconWidth, height: iconHeight }} />
          </LinearGradient>
          <BrivetText variant="footnote" weight={600} textAlign="center" numberOfLines={1}>
            {t(label)}
          </BrivetText>
        </HapticPressable>
      ))}
    </View>
  );
}

/**
 * Fractions of the circle's size with y growing downwards, so the first colour sits at the bottom
 * left and the last at the top right.
 */
const BOTTOM_LEFT = { x: 0, y: 1 };
const TOP_RIGHT = { x: 1, y: 0 };

/**
 * Four targets of 68 and twice 24 of padding take 320 points, and `space-between` shares out what
 * a wider screen has left. The radius must stay half of the circle's 56.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: 16, paddingHorizontal: 24 },
  target: { width: 68, alignItems: 'center', gap: 6 },
  circle: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    overflow: 'hidden',
    boxShadow: '0px 5px 8px rgba(0, 0, 0, 0.2)',
  },
});

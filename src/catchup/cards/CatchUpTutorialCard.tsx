/*
 * Lays the blurred picture of its moment under a dark scrim, and the instructions over both. The
 * moment is a copy of the first photo under another id, so the blur hints at the very card that
 * lies next. The texts are laid out in a square that is never smaller than they need, which is
 * then scaled down as a whole to fit the card.
 */
import { PixelRatio, StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { getPictureUrl } from '../../media/getPictureUrl';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { CachedImage } from '../../native/CachedImage';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { getLineHeight } from '../../ui/text/textMetrics';
import { ShimmerSubtitle } from './ShimmerSubtitle';

/** The texts need a card of this size to keep clear of each other. On short screens they shrink with it. */
const ROOMY_SIZE = 330;

interface Props {
  moment: HistoryEntry;
  size: number;
}

/** Lies on top for whoever catches up for the first time, over a hint of what comes. */
export function CatchUpTutorialCard({ moment, size }: Props) {
  // A larger system font asks for more room. At font scale 1 a card of 264 gives 264 / 330 = 0.8,
  // while one of 379 stays at 1; at font scale 1.3 the room needed is 429, and the same 379 gives
  // about 0.88.
  const scale = Math.min(1, size / (ROOMY_SIZE * PixelRatio.getFontScale()));
  // Undoes the scale in advance: 264 / 0.8 = 330 for the layout, drawn at 330 * 0.8 = 264 again.
  // Both must change together, or the content no longer covers the card exactly. The square may be
  // larger than its parent, which centres it, and scaling works from the centre.
  const side = size / scale;
  return (
    <View style={styles.card}>
      <CachedImage source={{ uri: getPictureUrl(moment) }} blurRadius={25} style={StyleSheet.absoluteFill} />
      <View style={[StyleSheet.absoluteFill, styles.scrim]} />
      <View style={[styles.content, { width: side, height: side, transform: [{ scale }] }]}>
        <Pile />
        <BrivetText
          variant="title2"
          weight={700}
          color="WHITE80"
          fontSize={24}
          lineHeight={getLineHeight(24)}
          textAlign="center"
          style={styles.title}
        >
          {t('catch_up_tutorial_title')}
        </BrivetText>
        <View style={styles.subtitle}>
          <ShimmerSubtitle text={t('catch_up_tutorial_subtitle')} />
        </View>
      </View>
    </View>
  );
}

/** Two photos, one with a heart. */
const Pile = () => (
  <View aria-hidden style={styles.pile}>
    <View style={[styles.photo, styles.lower]} />
    <View style={[styles.photo, styles.upper]}>
      <BrivetVectorDrawable resourceName="ic_gold_heart" style={styles.heart} />
    </View>
  </View>
);

/**
 * The subtitle is out of the flow, 38 above the bottom of the square, so only the pile and the
 * title share the centre.
 */
const styles = StyleSheet.create({
  pile: { width: 60, height: 58 },
  photo: {
    position: 'absolute',
    width: 40,
    height: 40,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
  },
  lower: { top: 4, left: 5, backgroundColor: colors.WHITE20, transform: [{ rotate: '-14deg' }] },
  upper: { top: 12, left: 15, backgroundColor: colors.YELLOW, transform: [{ rotate: '8deg' }] },
  heart: { width: 22, height: 22, tintColor: colors.BRIVET_SECONDARY },

  card: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { alignItems: 'center', justifyContent: 'center', gap: 10 },
  scrim: { backgroundColor: colors.BLACK80 },
  title: { maxWidth: 276 },
  subtitle: { position: 'absolute', left: 0, right: 0, bottom: 38, alignItems: 'center' },
});

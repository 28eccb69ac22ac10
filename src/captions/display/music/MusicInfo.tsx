/*
 * Draws a song as a pressable pill: cover first, then title and artist in a marquee. The outer
 * view keeps the pill off the photo's corners and carries the delayed fades, the inner one carries
 * the pill's looks. `isAnimated` goes to both, and `size` also reaches the text.
 */
import { StyleSheet } from 'react-native';
import { FadeIn, FadeOut } from 'react-native-reanimated';
import { HapticPressable } from '../../../ui/buttons/HapticPressable';
import { colors } from '../../../ui/colors';
import { FadeInFastImage } from '../../../ui/FadeInFastImage';
import { type CaptionSize, captionStyles, getCaptionSizeStyles } from '../captionStyles';
import { DynamicAnimatedView } from '../DynamicAnimatedView';
import type { MusicCaptionData } from './musicCaptionData';
import { SongInfoWithMarquee } from './SongInfoWithMarquee';

interface Props {
  musicCaptionData: MusicCaptionData;
  onPress(): void;
  disabled?: boolean;
  size?: CaptionSize;
  isAnimated?: boolean;
}

/** A song with its cover. */
export function MusicInfo({
  musicCaptionData: { icon_url, song_title, artist },
  onPress,
  disabled,
  size = 'medium',
  isAnimated = false,
}: Props) {
  // Covers only the pill and the cover; the room comes from `getCaptionSizeStyles`, and the
  // letters are sized in `SongInfoWithMarquee`.
  const sized = size === 'small' ? small : medium;
  return (
    <DynamicAnimatedView
      isAnimated={isAnimated}
      entering={FadeIn.delay(300)}
      exiting={FadeOut.delay(300)}
      layout={undefined}
      style={getCaptionSizeStyles(size).room}
    >
      <HapticPressable disabled={disabled} onPress={onPress}>
        <DynamicAnimatedView
          isAnimated={isAnimated}
          style={[captionStyles.captionInnerContent, styles.pill, sized.pill]}
        >
          <FadeInFastImage source={{ uri: icon_url }} style={sized.cover} />
          <SongInfoWithMarquee song_title={song_title} artist={artist} size={size} />
        </DynamicAnimatedView>
      </HapticPressable>
    </DynamicAnimatedView>
  );
}

/**
 * A radius far beyond half the height gives fully round ends at either size, so it needn't follow
 * the heights below.
 */
const styles = StyleSheet.create({
  pill: { gap: 8, borderRadius: 999, backgroundColor: colors.CAPTION_REGULAR_BG },
});
/**
 * The height is fixed, with no vertical padding: a cover of 16 in 26 leaves 5 above and below. The
 * cover is as tall as the small text's line, also 16; medium pairs 24 with 24 in the same way.
 */
const small = StyleSheet.create({
  pill: { height: 26, paddingHorizontal: 8 },
  cover: { width: 16, height: 16, borderRadius: 3 },
});
const medium = StyleSheet.create({
  pill: { height: 37, paddingHorizontal: 12 },
  cover: { width: 24, height: 24, borderRadius: 4 },
});

/*
 * Draws the blurred thumbnail, a dark cover over it and a warning sign, with a title and an
 * explanation if there is room. The variant decides three things together: the padding, the size
 * of the sign and whether the text appears.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { t } from '../../i18n/t';
import { CachedImage } from '../../native/CachedImage';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';

interface Props {
  thumbnailUrl: string;
  /** A page of the feed has room for the reason, a cell of the grid only for a sign. */
  variant: 'timeline' | 'grid';
  /**
   * Only chooses between the two explanations, so it changes nothing in the grid.
   */
  isVideo?: boolean;
  /**
   * Has to provide the size unless the parent does: image and cover are positioned absolutely and
   * give the frame no height.
   */
  style?: StyleProp<ViewStyle>;
}

/** Stands in for a moment that the server refused because of what it shows. */
export function AbusiveContentPreview({ thumbnailUrl, variant, isVideo = false, style }: Props) {
  return (
    <View style={[styles.frame, style]}>
      <CachedImage source={{ uri: thumbnailUrl }} blurRadius={25} style={StyleSheet.absoluteFill} />
      <View style={[styles.cover, styles[variant]]}>
        <BrivetVectorDrawable
          resourceName="ic_exclamationmark_circle_fill"
          style={variant === 'timeline' ? styles.largeSign : styles.smallSign}
        />
        {variant === 'timeline' && (
          <View style={styles.reason}>
            <BrivetText variant="chatMessage" weight={700} color="WHITE80" textAlign="center">
              {t('abusive_content_title')}
            </BrivetText>
            <BrivetText variant="callout" weight={500} color="WHITE60" textAlign="center">
              {t(isVideo ? 'abusive_content_video_message' : 'abusive_content_photo_message')}
            </BrivetText>
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * The keys "timeline" and "grid" must match the values of variant, which looks them up by name.
 * The cover ignores touches, so they reach what lies beneath it.
 */
const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.BLACK35,
    pointerEvents: 'none',
  },
  timeline: { paddingHorizontal: 50, gap: 12 },
  grid: { paddingHorizontal: 8 },
  largeSign: { width: 60, height: 60, tintColor: colors.WHITE80 },
  smallSign: { width: 36, height: 36, tintColor: colors.WHITE80 },
  reason: { gap: 6, alignItems: 'center' },
});

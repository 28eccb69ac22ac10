/*
 * Stacks two tilted cards in a box of fixed size and fills each with a thumbnail if there is one.
 * The second photo is drawn before the first, so that the first lies on top.
 */
import { StyleSheet, View } from 'react-native';
import { getCdnDownloadUrl } from '../../media/cdn';
import { colors } from '../../ui/colors';
import { FadeInFastImage } from '../../ui/FadeInFastImage';
import type { QuorvalePost } from '../contract';

/** The first two photos of a post as a small pile; two blank cards without a post. */
export const SmallRotatedImages = ({ post }: { post: QuorvalePost | null }) => (
  <View style={styles.pile}>
    <View style={[styles.photo, styles.back]}>
      <Thumbnail url={post?.items[1]?.thumbnailUrl} />
    </View>
    <View style={[styles.photo, styles.front]}>
      <Thumbnail url={post?.items[0]?.thumbnailUrl} />
    </View>
  </View>
);

/**
 * Without a url the card keeps its dark gray background. The image has no size of its own and
 * fills the card around it.
 */
const Thumbnail = ({ url }: { url: string | undefined }) =>
  url ? <FadeInFastImage source={{ uri: getCdnDownloadUrl(url) }} style={StyleSheet.absoluteFill} /> : null;

/**
 * The cards need overflow hidden, or the square image would cover their rounded corners.
 */
const styles = StyleSheet.create({
  pile: { width: 56, height: 62 },
  photo: {
    position: 'absolute',
    width: 43,
    height: 52,
    borderRadius: 1,
    backgroundColor: colors.DARK_GRAY,
    overflow: 'hidden',
  },
  back: { left: 6.5, top: 4, opacity: 0.5, transform: [{ rotate: '8deg' }] },
  front: { left: 6, top: 6, transform: [{ rotate: '-3deg' }] },
});

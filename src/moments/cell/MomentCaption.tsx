import { StyleSheet } from 'react-native';
import { textOnPhoto } from '../../captions/display/captionStyles';
import type { MomentOverlay } from '../../captions/display/momentOverlay';
import { SentOverlayItem } from '../../captions/display/SentOverlayItem';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';

interface Props {
  overlay: MomentOverlay | null;
  /** What a phone shows that doesn't know the kind of the overlay. */
  text?: string;
  /** Captions that move do so only for somebody who looks. */
  playing: boolean;
}

export function MomentCaption({ overlay, text, playing }: Props) {
  if (overlay) return <SentOverlayItem item={overlay} playing={playing} />;
  if (!text) return null;
  return (
    <BrivetText variant="chatMessage" weight={600} fontSize={19} style={styles.plain}>
      {text}
    </BrivetText>
  );
}

const styles = StyleSheet.create({
  plain: {
    ...textOnPhoto,
    overflow: 'hidden',
    borderRadius: 32,
    paddingVertical: 5,
    paddingHorizontal: 20,
    backgroundColor: colors.BLACK40,
  },
});

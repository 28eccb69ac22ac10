/*
 * Sets title and artist side by side on one line, the artist dimmer, inside a marquee that waits
 * 1500 ms.
 */
import { StyleSheet, View } from 'react-native';
import { BrivetText } from '../../../ui/text/BrivetText';
import type { CaptionSize } from '../captionStyles';
import { MarqueeContainer } from '../MarqueeContainer';

interface Props {
  artist: string;
  song_title: string;
  size?: CaptionSize;
}

/** What is playing and by whom, running through its place when that is too short. */
export function SongInfoWithMarquee({ artist, song_title, size = 'medium' }: Props) {
  const text = size === 'small' ? { fontSize: 12, lineHeight: 16 } : { fontSize: 18, lineHeight: 24 };
  // The key is made of title and artist, so another song mounts a new marquee, which measures and
  // starts afresh instead of carrying on from the old one's position.
  return (
    <MarqueeContainer key={`${song_title} ${artist}`} marqueeDelay={1500}>
      <View style={styles.line}>
        <BrivetText variant="body" weight={700} {...text}>
          {song_title}
        </BrivetText>
        <BrivetText variant="body" weight={700} color="WHITE60" {...text}>
          {artist}
        </BrivetText>
      </View>
    </MarqueeContainer>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', gap: 6, paddingHorizontal: 3 } });

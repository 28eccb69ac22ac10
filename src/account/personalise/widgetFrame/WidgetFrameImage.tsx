/*
 * Previews the widget in a chosen frame while it floats gently up and down. The photos lie on top
 * of each other as layers, and one shared `position` sets the opacity of each, so a single
 * animation drives every cross-fade. Without photos a text takes their place.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { generateUserInitials } from '../../../core/initials';
import { t } from '../../../i18n/t';
import type { User } from '../../../people/users';
import { colors } from '../../../ui/colors';
import { FadeInFastImage } from '../../../ui/FadeInFastImage';
import { BrivetText } from '../../../ui/text/BrivetText';
import type { WidgetFrameType } from '../../../widget/frameColors';
import { FramedArea } from './FramedArea';
import { NESTED_BORDER } from './frameMeasures';
import type { UserMoment } from './listWidgetMoments';

const FLOATING = { duration: 5000, easing: Easing.inOut(Easing.ease) };
/**
 * Rest and fade together give each photo a turn of five seconds.
 */
const SHOWN_MS = 4000;
const FADE_MS = 1000;

interface Props {
  size: number;
  userMoments: readonly UserMoment[];
  selectedType: WidgetFrameType | undefined;
}

/** The widget as it would look in this frame, with one friend's photo after another. */
export function WidgetFrameImage({ size, userMoments, selectedType = 'none' }: Props) {
  const offset = useSharedValue(0);
  useEffect(() => {
    // The last leg ends at 0, where the first began, so the endless repeat has no jump. Each leg
    // takes 5 seconds, which makes a round of 15.
    const legs = [-6, 6, 0].map((height) => withTiming(height, FLOATING));
    offset.value = withRepeat(withSequence(...legs), -1);
  }, [offset]);
  const floating = useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }));

  const count = userMoments.length;
  const position = useCirclingPosition(count);
  return (
    <Animated.View style={floating}>
      <FramedArea type={selectedType} width={size} height={size}>
        {count === 0 && (
          <BrivetText weight={600} fontSize={14} color="WHITE90" textAlign="center" style={styles.empty}>
            {t('no_preview_available')}
          </BrivetText>
        )}
        {userMoments.map(({ moment, user }, index) => (
          <Layer key={moment.canonical_uid} index={index} count={count} position={position}>
            <FadeInFastImage source={{ uri: moment.thumbnail_url }} style={styles.photo} />
            <SenderBadge sender={user} />
          </Layer>
        ))}
      </FramedArea>
    </Animated.View>
  );
}

/** Goes from photo to photo and rests on each; after the last, at `count`, comes the first again. */
function useCirclingPosition(count: number) {
  const position = useSharedValue(0);
  // Runs again only when the number of photos changes, not when one photo replaces another.
  useEffect(() => {
    // Nothing to circle through; setting a plain value also stops an animation that was running.
    if (count < 2) {
      position.value = 0;
      return;
    }
    // A fade that is under way when the photos change comes to its end.
    const start = Math.ceil(position.value);
    // With three photos from 0 the targets are 1, 2 and 3. Position 3 shows the same as 0, since
    // `Layer` takes the remainder by `count`, so the repeat can go back to its start unseen.
    const steps = Array.from({ length: count }, (_, step) =>
      withDelay(SHOWN_MS, withTiming(start + step + 1, { duration: FADE_MS })),
    );
    // Only the rest of the fade is played, at the usual pace: from 2.4 to 3 takes 600 ms, and from
    // a whole position it takes no time.
    const toStart = withTiming(start, { duration: (start - position.value) * FADE_MS });
    position.value = withSequence(toStart, withRepeat(withSequence(...steps), -1));
  }, [count, position]);
  return position;
}

interface LayerProps {
  index: number;
  count: number;
  position: SharedValue<number>;
  children: React.ReactNode;
}

function Layer({ index, count, position, children }: LayerProps) {
  const fade = useAnimatedStyle(() => {
    // The distance is measured round the circle, so the last photo fades into the first. With five
    // photos at position 4.25, photo 4 is 0.25 away and has opacity 0.75, while photo 0 is 0.75
    // away and has 0.25.
    const distance = Math.abs((position.value % count) - index);
    return { opacity: Math.max(0, 1 - Math.min(distance, count - distance)) };
  }, [index, count]);
  // A lone photo skips the fade and stays fully visible.
  return <Animated.View style={[StyleSheet.absoluteFill, count > 1 && fade]}>{children}</Animated.View>;
}

/**
 * Initials stand in for a sender without a profile picture.
 */
const SenderBadge = ({ sender }: { sender: User }) =>
  sender.profile_picture_url ? (
    <FadeInFastImage source={{ uri: sender.profile_picture_url }} style={styles.badge} />
  ) : (
    <View style={[styles.badge, styles.initials]}>
      <BrivetText weight={600} fontSize={11} color="WHITE40">
        {generateUserInitials(sender)?.twoInitialsTogether}
      </BrivetText>
    </View>
  );

const styles = StyleSheet.create({
  empty: { margin: 12 },
  photo: { width: '100%', height: '100%' },
  badge: {
    position: 'absolute',
    left: 5,
    bottom: 5,
    width: 24,
    height: 24,
    borderRadius: NESTED_BORDER,
  },
  initials: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.LIGHT_GRAY },
});

/*
 * Draws a group's picture on the two faces of a card that turns half way round when the picture
 * changes. flipReducer holds the faces, the phase and the count of flips. The effects here tell it
 * what to show and when a turn has ended, and the picture at the back tells it when it has loaded.
 * Both faces follow one shared rotation, whose target comes from the count.
 */
import { useEffect, useReducer } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, {
  FadeIn,
  FadeOut,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { getCdnDownloadUrl } from '../../media/cdn';
import { useGroupById } from '../../messaging/groups/GroupsProvider';
import { GroupAvatarCluster } from '../../messaging/groups/members/GroupAvatar';
import { CachedImage } from '../../native/CachedImage';
import { colors } from '../../ui/colors';
import { createInitialState, flipReducer } from './flipReducer';

const FLIP_PERSPECTIVE = 800;
const HALF_TURN = Math.PI;

interface Props {
  groupId: string;
  size: number;
  /** A new picture is on its way to the group. */
  isLoading: boolean;
}

/** A group's picture, which turns over when it changes, as soon as the new one can be seen. */
export function AnimatedGroupAvatar({ groupId, size, isLoading }: Props) {
  const imageUrl = useGroupById(groupId)?.imageUrl ?? null;
  // The url only seeds the first state; later ones reach the reducer through the 'show' action.
  const [{ faces, front, phase, showsSpinner, flipCount }, dispatch] = useReducer(
    flipReducer,
    imageUrl,
    createInitialState,
  );
  const rotation = useSharedValue(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what changed during a turn is shown after it.
  useEffect(() => dispatch({ type: 'show', imageUrl, isLoading }), [imageUrl, isLoading, phase]);
  useEffect(() => {
    if (flipCount === 0) return;
    const finish = () => dispatch({ type: 'flipDone' });
    // The target is an absolute angle: a count of 1 ends at π and a count of 2 at 2π, so a growing
    // count keeps the card turning the same way.
    rotation.value = withTiming(flipCount * HALF_TURN, { duration: 500 }, (isFinished) => {
      'worklet';
      // The callback runs on the UI thread, and the dispatch has to go back to the RN thread. A
      // turn that is cut short sends no flipDone from here.
      if (isFinished) scheduleOnRN(finish);
    });
  }, [flipCount, rotation]);

  return (
    <View style={{ width: size, height: size }}>
      {faces.map((face, index) => {
        // Only the picture that is not in front reports its load. The spinner sits on the front
        // face, except in the 'flipping' phase, when it sits on the other one.
        const isFront = index === front;
        return (
          <TurningFace key={index === 0 ? 'a' : 'b'} rotation={rotation} offset={index * HALF_TURN}>
            <Picture
              key={face.key}
              groupId={groupId}
              imageUrl={face.imageUrl}
              size={size}
              onLoadEnd={isFront ? undefined : () => dispatch({ type: 'backLoaded' })}
            />
            {showsSpinner && isFront === (phase !== 'flipping') && <Spinner />}
          </TurningFace>
        );
      })}
    </View>
  );
}

interface TurningFaceProps {
  rotation: SharedValue<number>;
  offset: number;
  children: React.ReactNode;
}

function TurningFace({ rotation, offset, children }: TurningFaceProps) {
  // The offsets keep the faces half a turn apart. At rotation 0 they stand at 0 and π, at rotation
  // π they stand at π and 2π, and since their backs are hidden, one of them is seen at rest.
  const turned = useAnimatedStyle(() => ({
    transform: [{ perspective: FLIP_PERSPECTIVE }, { rotateY: `${rotation.value + offset}rad` }],
  }));
  return <Animated.View style={[styles.face, turned]}>{children}</Animated.View>;
}

interface PictureProps {
  groupId: string;
  imageUrl: string | null;
  size: number;
  onLoadEnd?: () => void;
}

function Picture({ groupId, imageUrl, size, onLoadEnd }: PictureProps) {
  // The cluster gets no onLoadEnd, so a face without a url sends no backLoaded.
  if (!imageUrl) return <GroupAvatarCluster groupId={groupId} size={size} />;
  return (
    <CachedImage
      source={{ uri: getCdnDownloadUrl(imageUrl) }}
      onLoadEnd={onLoadEnd}
      style={{ width: size, height: size, borderRadius: size / 2 }}
    />
  );
}

const Spinner = () => (
  <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.spinner}>
    <ActivityIndicator size="large" color={colors.WHITE} />
  </Animated.View>
);

const styles = StyleSheet.create({
  face: { ...StyleSheet.absoluteFill, backfaceVisibility: 'hidden' },
  spinner: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: colors.BLACK40,
  },
});

/*
 * Shows the picked photos as a pile to swipe through, between a header and a footer, and walks the
 * screen through the stages of sharing them. Photos and week come from the route; usePostWeek
 * holds the status and does the sending, the footer starts it, and the effect below turns the
 * status into timers and navigation. After a success the note stays for a moment, then the status
 * becomes screen_dismissed: the header fades, the pile flies up, and the navigation is reset to
 * the feed.
 */
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, FadeIn, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useFriends } from '../../friends/FriendsProvider';
import { t } from '../../i18n/t';
import type { ViewRectangle } from '../../native/deviceTypes';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { colors } from '../../ui/colors';
import { useBackButtonListener } from '../../ui/useBackButtonListener';
import { useDimensions } from '../../ui/useDimensions';
import { PhotoSwipeStack, type PhotoSwipeStackHandle } from '../photos/PhotoSwipeStack';
import { PHOTO_ASPECT_RATIO } from '../picker/cellMetrics';
import { UploadHeader } from '../picker/UploadHeader';
import { useQuorvaleProfilePost, useQuorvaleWeek } from '../QuorvaleProvider';
import type { PickedPhoto, QuorvaleScreenProps } from '../quorvaleRoutes';
import { isSameWeek } from '../store/pickingWeek';
import { DISMISS_ANIMATION_DURATION_CHROME, PhotoItemStackFooter } from './PhotoItemStackFooter';
import { PhotoItemStackItem } from './PhotoItemStackItem';
import { usePostWeek } from './usePostWeek';

const CANVAS_HEIGHT = 360;
const SUCCESS_MS = 800;
const DISMISS_ANIMATION_DURATION_STACK = 600;
const EASE_OUT = Easing.out(Easing.ease);

const stay = () => true;

/** The picked photos on a pile, to look through once more and to share. */
export function PhotoItemStack({ navigation, route }: QuorvaleScreenProps<'PhotoItemStack'>) {
  const { photos, week } = route.params;
  const { appWidth, appHeight, insets } = useDimensions();
  const { currentUser } = useCurrentUser();
  const { friendsCount } = useFriends();
  // The memo keeps one array for as long as the route's photos stay the same. The effect in
  // usePostWeek depends on that array, so a new one on each render would run its cleanup each
  // time, which forgets the unsent week while the status is idle.
  const { status, setStatus, send } = usePostWeek(
    useMemo(() => photos.map(({ photo }) => photo), [photos]),
    week,
  );
  useBackButtonListener(stay, status !== 'uploading');

  const hasPost = useQuorvaleProfilePost() !== null;
  // The week in the route is fixed when the page opens, while the provider's week moves on, so the
  // two can part while the user is still looking.
  const hasWeekTurned = !isSameWeek(useQuorvaleWeek(), week);
  const isFocused = useIsFocused();
  // An existing post is checked before a turned week, so a week that was shared leads to the feed
  // and not back to the picker. Both checks apply while nothing is being sent: the post that turns
  // up after a successful upload must not cut the closing animation short.
  useEffect(() => {
    const isWaiting = status === 'idle' || status === 'upload_failed';
    const showFeed = () => navigation.reset({ index: 0, routes: [{ name: 'Feed' }] });
    // The server had the week already when the app was closed, or when its answer got lost.
    if (hasPost && isWaiting) return showFeed();
    if (hasWeekTurned && isWaiting && isFocused) return navigation.popTo('PhotoPicker');
    if (status === 'upload_success') {
      // A change of any dependency clears this timer and starts the pause anew. Undisturbed, the
      // feed comes 800 + 600 = 1400 ms after the success.
      const timer = setTimeout(() => setStatus('screen_dismissed'), SUCCESS_MS);
      return () => clearTimeout(timer);
    }
    if (status === 'screen_dismissed') {
      // Waits as long as the flight takes, since a reset at once would remove the pile before it
      // has left.
      const timer = setTimeout(showFeed, DISMISS_ANIMATION_DURATION_STACK);
      return () => clearTimeout(timer);
    }
  }, [status, hasPost, hasWeekTurned, isFocused, setStatus, navigation]);

  const isDismissed = status === 'screen_dismissed';
  const headerFade = useAnimatedStyle(
    () => ({
      opacity: withTiming(isDismissed ? 0 : 1, {
        duration: DISMISS_ANIMATION_DURATION_CHROME,
        easing: EASE_OUT,
      }),
    }),
    [isDismissed],
  );
  // Moves the pile up by the full height of the app, so on a height of 800 it goes from 0 to -800
  // and ends above the screen.
  const flight = useAnimatedStyle(() => {
    const timing = { duration: DISMISS_ANIMATION_DURATION_STACK, easing: EASE_OUT };
    return { transform: [{ translateY: withTiming(isDismissed ? -appHeight : 0, timing) }] };
  }, [isDismissed, appHeight]);

  // Null until the first layout. The photos compute their flight from this rectangle, so the pile
  // is not mounted before it is known.
  const [container, setContainer] = useState<ViewRectangle | null>(null);
  const pile = useRef<PhotoSwipeStackHandle>(null);
  const title = currentUser ? t('quorvale_users_quorvale', { name: currentUser.first_name }) : '';
  const step = useCallback((by: 1 | -1) => pile.current?.goBy(by), []);
  // Where a photo comes from whose cell was scrolled away.
  const below = {
    x: (appWidth - CANVAS_HEIGHT * PHOTO_ASPECT_RATIO) / 2,
    y: appHeight,
    width: CANVAS_HEIGHT * PHOTO_ASPECT_RATIO,
    height: CANVAS_HEIGHT,
  };
  // Header and footer share equally what the canvas and the insets leave. With a height of 800 and
  // insets of 24 and 16 each gets (800 - 40 - 360) / 2 = 200.
  const headerFooterHeight = (appHeight - insets.top - insets.bottom - CANVAS_HEIGHT) / 2;
  return (
    <SafeAreaView style={styles.screen}>
      <Animated.View entering={FadeIn} style={{ height: headerFooterHeight }}>
        <Animated.View style={[styles.fill, headerFade]}>
          <UploadHeader title={title} week={week} />
        </Animated.View>
      </Animated.View>
      <Animated.View
        style={[styles.canvas, flight]}
        onLayout={({ nativeEvent }) => setContainer(nativeEvent.layout)}
      >
        {container && (
          <PhotoSwipeStack<PickedPhoto>
            ref={pile}
            accessibilityLabel={title}
            data={photos}
            keyExtractor={({ photo }) => photo.uri}
            canvasHeight={container.height}
            renderChild={({ photo, layout }, place) => (
              <PhotoItemStackItem
                {...place}
                imageUrl={photo.uri}
                thumbnailLayout={layout ?? below}
                containerLayout={container}
                onStep={step}
              />
            )}
          />
        )}
      </Animated.View>
      <PhotoItemStackFooter
        status={status}
        friendsCount={friendsCount}
        height={headerFooterHeight}
        onSend={send}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BLACK, overflow: 'hidden' },
  fill: { flex: 1 },
  canvas: { width: '100%', height: CANVAS_HEIGHT },
});

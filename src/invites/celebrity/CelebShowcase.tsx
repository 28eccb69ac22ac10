/*
 * Draws a horizontal pager with two cards and a row of dots below it. The page width is worked out
 * once and passed to the cards, the scroller and the turning hook, which must agree for offsets to
 * match pages. The hook keeps the current page, moves the scroller by timer and takes scroll
 * events back in, and the dots follow its page. Texts and pictures sent with the celebrity come
 * before the built-in ones.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { generateUserInitials } from '../../core/initials';
import { Avatar } from '../../friends/Avatar';
import { t } from '../../i18n/t';
import { CachedImage } from '../../native/CachedImage';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import type { InviteUser } from '../../sharing/contract';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';

/**
 * CelebInvite pads its page with this same value. The showcase subtracts it twice from the app's
 * width, so a different padding there would no longer fit the pages.
 */
export const CELEB_VIEW_PADDING = 24;
/**
 * Must equal the number of CelebShowcaseItem children in the ScrollView, since both the dots and
 * the wrap-around count with it.
 */
const PAGES = 2;
/**
 * Milliseconds, used twice: between turns, and as the pause after scrolling before the interval
 * starts again.
 */
const TURNS_AFTER = 4000;
/** Two faces beside a text need a page of this width. On narrower ones they shrink with it. */
const ROOMY_WIDTH = 364;

/** Two pages on what it means to be a celebrity's friend. They turn by themselves until somebody swipes. */
export function CelebShowcase({ celebUser }: { celebUser: InviteUser }) {
  // An app width of 412 gives 412 - 48 = 364, where the two faces keep their full size. At 360 the
  // page is 312 wide and they shrink to 312 / 364, about 0.86.
  const width = useDimensions().appWidth - 2 * CELEB_VIEW_PADDING;
  const { page, scroller, onScroll } = useTurningPages(width);
  const { celebrity_data: texts, first_name } = celebUser;
  return (
    <View>
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.x)}
        style={{ width }}
      >
        <CelebShowcaseItem
          width={width}
          text={texts?.celebrity_invite_page1_text ?? t('celeb_showcase_item_1')}
          picture={<PhoneWithWidget celebUser={celebUser} />}
        />
        <CelebShowcaseItem
          width={width}
          text={
            texts?.celebrity_invite_page2_text ?? t('celeb_showcase_item_2', { celebFirstName: first_name })
          }
          picture={<TwoFriends celebUser={celebUser} scale={Math.min(1, width / ROOMY_WIDTH)} />}
        />
      </ScrollView>
      <View style={styles.dots}>
        {Array.from({ length: PAGES }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the dot of a page
          <Dot key={index} isCurrent={index === page} />
        ))}
      </View>
    </View>
  );
}

function useTurningPages(width: number) {
  const scroller = useRef<ScrollView>(null);
  const [page, setPage] = useState(0);
  const [isTurning, setTurning] = useState(true);
  // The interval reads the page from this ref. With the page as a dependency of the effect, each
  // change of page would tear the interval down and start its wait anew.
  const latestPage = useRef(page);
  latestPage.current = page;

  // Runs either a pause or an interval, and each clears its timer when isTurning or the width
  // changes. After a scroll the pause takes 4 seconds and the new interval another 4 before its
  // first turn. Further scroll events leave isTurning false, so they don't lengthen the pause.
  useEffect(() => {
    if (!isTurning) {
      const pause = setTimeout(() => setTurning(true), TURNS_AFTER);
      return () => clearTimeout(pause);
    }
    const turns = setInterval(() => {
      // Wraps around: from page 0 to 1, then (1 + 1) % 2 = 0. At a width of 364 the scroller goes
      // to 364 and back to 0.
      const next = (latestPage.current + 1) % PAGES;
      scroller.current?.scrollTo({ x: next * width, animated: true });
      setPage(next);
    }, TURNS_AFTER);
    return () => clearInterval(turns);
  }, [isTurning, width]);

  // Animated turns report their offsets here too, not just swipes. The dot changes halfway: at a
  // width of 364, offset 180 rounds to page 0 and offset 200 to page 1.
  const onScroll = (offset: number) => {
    setPage(Math.round(offset / width));
    setTurning(false);
  };
  return { page, scroller, onScroll };
}

interface ItemProps {
  width: number;
  text: string;
  picture: ReactNode;
}

const CelebShowcaseItem = ({ width, text, picture }: ItemProps) => (
  <View style={[styles.item, { width }]}>
    <BrivetText weight={600} fontSize={18} lineHeight={22} color="WHITE50" style={styles.text}>
      {text}
    </BrivetText>
    <View style={styles.picture}>{picture}</View>
  </View>
);

function PhoneWithWidget({ celebUser }: { celebUser: InviteUser }) {
  // The default steps in when the list is missing or empty, and the profile picture is shown
  // inside the phone. If that is missing too, the outline stays empty.
  const [photo = celebUser.profile_picture_url] = celebUser.celebrity_invite_image_urls ?? [];
  return (
    <View style={styles.phone}>
      <BrivetVectorDrawable resourceName="img_phone_outline" style={styles.outline} />
      {photo && <CachedImage source={{ uri: photo }} style={styles.widget} />}
    </View>
  );
}

function TwoFriends({ celebUser, scale }: { celebUser: InviteUser; scale: number }) {
  const { currentUser } = useCurrentUser();
  const picture = celebUser.celebrity_data?.celebrity_invite_page2_image_url;
  if (picture) {
    return <CachedImage source={{ uri: picture }} contentFit="contain" style={StyleSheet.absoluteFill} />;
  }
  // The scale shrinks faces, gap and hearts together, so their overlap stays the same on narrow
  // pages. Without a current user the celebrity stands alone.
  return (
    <View style={[styles.friends, { transform: [{ scale }] }]}>
      {[celebUser, currentUser].map(
        (user) =>
          user && (
            <Avatar
              key={user.uid}
              size={64}
              borderWidth={2}
              borderColor={colors.WHITE10}
              profilePicUrl={user.profile_picture_url ?? undefined}
              customText={generateUserInitials(user)?.twoInitialsTogether}
            />
          ),
      )}
      <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.hearts]}>
        <BrivetVectorDrawable resourceName="img_celebrity_hearts" style={styles.heartsDrawing} />
      </View>
    </View>
  );
}

function Dot({ isCurrent }: { isCurrent: boolean }) {
  const fade = useAnimatedStyle(
    () => ({ opacity: withTiming(isCurrent ? 1 : 0.5, { duration: 150 }) }),
    [isCurrent],
  );
  return <Animated.View style={[styles.dot, fade]} />;
}

/**
 * Text and picture ask for 60% and 50% of a card, and flexShrink lets both give way until they
 * fit. The phone is meant to be cut off: it starts at 20 and is far taller than the card's 114,
 * whose hidden overflow trims it.
 */
const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', marginTop: 16, marginBottom: 32 },
  dot: { width: 8, height: 8, marginHorizontal: 4, borderRadius: 4, backgroundColor: colors.WHITE },
  item: {
    height: 114,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 20,
    borderRadius: 24,
    overflow: 'hidden',
    backgroundColor: colors.WHITE05,
  },
  text: { width: '60%', flexShrink: 1 },
  picture: { width: '50%', height: '100%', flexShrink: 1 },
  phone: {
    position: 'absolute',
    left: 10,
    top: 20,
    width: 150,
    height: 150,
    transform: [{ rotate: '6deg' }],
  },
  outline: { width: 150, aspectRatio: 133 / 224 },
  widget: { position: 'absolute', left: 24, top: 35, width: 47, height: 47, borderRadius: 10 },
  friends: {
    width: '100%',
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
  },
  hearts: { alignItems: 'center', justifyContent: 'center' },
  heartsDrawing: { width: 81, height: 54, transform: [{ rotate: '-10deg' }] },
});

/*
 * Edits a review: stars first, then a short comment whose field exists only while there is a
 * rating. The review belongs to the parent, so each change sends the whole of it through
 * setReview. Shared values drive the two animations, the shrinking under a touch and the unfolding
 * of the comment, while setIsCommenting tells the parent whether the field is in use.
 */
import { useCallback, useContext, useEffect, useRef } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { SvgXml } from 'react-native-svg';
import { t } from '../../../i18n/t';
import { impact } from '../../../native/haptics';
import { colors } from '../../../ui/colors';
import { leftQuotationMark, rightQuotationMark } from '../../../ui/icons/icons';
import { useDimensions } from '../../../ui/useDimensions';
import { MAX_CHARS } from '../../captionLimits';
import {
  getReviewWidth,
  REVIEW_FONT_SIZES,
  reviewStyles,
} from '../../display/review/ReviewCaptionHistoryOverlay';
import type { ReviewCaptionData } from '../../display/review/reviewCaptionData';
import { CarouselGesture } from '../carouselGesture';
import { Shake, type ShakeHandle } from '../Shake';
import { StarRatingSelector } from './StarRatingSelector';

/**
 * Rating and comment come in as props and are not copied into state; what the user enters shows
 * only once the parent passes it back.
 */
interface Props extends ReviewCaptionData {
  setReview: (review: ReviewCaptionData) => void;
  /** The keyboard is up for the comment. */
  setIsCommenting: (isCommenting: boolean) => void;
}

/**
 * Height of the fully open comment row, which the animation multiplies by openness.
 */
const COMMENT_HEIGHT = 31;
/** Beside a caption on the photo that friends get. */
const FRIENDS_MARGIN = 20;

/** Stars for what the photo shows, and a few words on it once there are any. */
export function ReviewCaptionOverlay({ rating, ratingComment, setReview, setIsCommenting }: Props) {
  // The margin counts on both sides: with a cameraWidth of 390 the box gets at most 350, or less
  // if getReviewWidth gives less.
  const { cameraWidth } = useDimensions();
  // As much as friends will see: wider, it would look whole and reach them cut.
  const maxWidth = Math.min(getReviewWidth('writing'), cameraWidth - 2 * FRIENDS_MARGIN);
  const shake = useRef<ShakeHandle>(null);
  const scale = useSharedValue(1);
  // Marked as a worklet so that it can run on the UI thread, where the shrinking need not wait for
  // JavaScript. It touches nothing but the shared value, and useCallback keeps its identity
  // between renders.
  const onTouch = useCallback(
    (isTouched: boolean) => {
      'worklet';
      scale.value = withTiming(isTouched ? 0.9 : 1, { duration: 300 });
    },
    [scale],
  );
  const scaling = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));

  // Runs from 0, closed, to 1, open. Starting at 0 means that a review which already has stars
  // unfolds when it is mounted.
  const openness = useSharedValue(0);
  const isRated = rating > 0;
  // Also runs on mounting, so an unrated review reports at once that nobody is writing. The field
  // is unmounted as soon as the rating is 0, while the row around it is still folding up.
  useEffect(() => {
    openness.value = withTiming(isRated ? 1 : 0);
    // The field goes with the last star, too soon to tell that it has lost the cursor.
    if (!isRated) setIsCommenting(false);
  }, [isRated, openness, setIsCommenting]);
  // Halfway, at 0.5, the row is 15.5 high and half transparent.
  const opening = useAnimatedStyle(() => ({
    height: openness.value * COMMENT_HEIGHT,
    opacity: openness.value,
  }));

  // Passes the comment on unchanged even when the stars go down to 0, so the words are still there
  // if a star is given again.
  const rate = (chosen: number) => {
    setReview({ rating: chosen, ratingComment });
    impact('light');
  };
  const comment = (text: string) => {
    // Stored before the length is looked at, so the character that reaches the limit is kept.
    setReview({ rating, ratingComment: text });
    // The input's maxLength stops longer text, so the shake comes with the character that fills
    // the field: one short of MAX_CHARS stays still, exactly MAX_CHARS shakes.
    if (text.length < MAX_CHARS) return;
    shake.current?.animate();
    impact('heavy');
  };

  return (
    <Shake ref={shake}>
      <Animated.View style={[reviewStyles.box, { maxWidth }, scaling]}>
        <StarRatingSelector
          rating={rating}
          onChange={rate}
          onTouch={onTouch}
          blocks={useContext(CarouselGesture)}
          size={21}
        />
        <Animated.View style={[styles.comment, opening]}>
          {isRated && (
            <View style={reviewStyles.comment}>
              <SvgXml xml={leftQuotationMark} width={11} height={21} style={reviewStyles.mark} />
              <View style={styles.field}>
                {/* Gives the input its width: not every platform's grows with its text. */}
                <Text aria-hidden numberOfLines={1} style={[reviewStyles.text, styles.text, styles.measure]}>
                  {ratingComment || t('write_a_review')}
                </Text>
                <TextInput
                  value={ratingComment}
                  onChangeText={comment}
                  onFocus={() => setIsCommenting(true)}
                  onBlur={() => setIsCommenting(false)}
                  maxLength={MAX_CHARS}
                  accessibilityLabel={t('write_a_review')}
                  placeholder={t('write_a_review')}
                  placeholderTextColor={colors.WHITE40}
                  selectionColor={colors.WHITE}
                  style={[reviewStyles.text, styles.text, styles.input]}
                />
              </View>
              <SvgXml xml={rightQuotationMark} width={11} height={21} style={reviewStyles.mark} />
            </View>
          )}
        </Animated.View>
      </Animated.View>
    </Shake>
  );
}

/**
 * The hidden measuring text and the input share the same text styles. They have to stay alike, or
 * the input would get a width that does not fit its words.
 */
const styles = StyleSheet.create({
  comment: { maxWidth: '100%', justifyContent: 'flex-end' },
  field: { flexShrink: 1 },
  text: { fontSize: REVIEW_FONT_SIZES.writing, lineHeight: 21 },
  // With room for the cursor.
  measure: { opacity: 0, paddingRight: 2 },
  input: { position: 'absolute', inset: 0, padding: 0 },
});

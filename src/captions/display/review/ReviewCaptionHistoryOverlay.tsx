import { memo } from 'react';
import { PixelRatio, StyleSheet, Text, View } from 'react-native';
import { useDerivedValue } from 'react-native-reanimated';
import { SvgXml } from 'react-native-svg';
import { colors } from '../../../ui/colors';
import { leftQuotationMark, rightQuotationMark } from '../../../ui/icons/icons';
import type { CaptionSize } from '../captionStyles';
import type { ReviewCaptionData } from './reviewCaptionData';
import { Stars } from './Stars';

/** Of the words, while they are written and on the photo that friends get. */
export const REVIEW_FONT_SIZES = { writing: 16, medium: 17, small: 12 };

interface Props extends ReviewCaptionData {
  size?: CaptionSize;
}

/** How wide the box can be for its writer, in letters of one of these sizes. */
export const getReviewWidth = (size: keyof typeof REVIEW_FONT_SIZES) =>
  (292 * Math.max(1, PixelRatio.getFontScale()) * REVIEW_FONT_SIZES[size]) / REVIEW_FONT_SIZES.writing;

/** How many stars the photo got, and what there is to say about it. */
export const ReviewCaptionHistoryOverlay = memo(function ReviewCaptionHistoryOverlay({
  rating,
  ratingComment,
  size = 'medium',
}: Props) {
  const sized = size === 'small' ? small : medium;
  const mark = size === 'small' ? { width: 8, height: 15 } : { width: 11, height: 21 };
  return (
    <View style={[reviewStyles.box, sized.box, { maxWidth: getReviewWidth(size) }]}>
      <Stars rating={useDerivedValue(() => rating, [rating])} size={size === 'small' ? 14 : 21} />
      {ratingComment !== '' && (
        <View style={[reviewStyles.comment, sized.comment]}>
          <SvgXml xml={leftQuotationMark} {...mark} style={reviewStyles.mark} />
          <Text numberOfLines={1} style={[reviewStyles.text, sized.text]}>
            {ratingComment}
          </Text>
          <SvgXml xml={rightQuotationMark} {...mark} style={reviewStyles.mark} />
        </View>
      )}
    </View>
  );
});

/** What the review has in common with its editor. */
export const reviewStyles = StyleSheet.create({
  box: {
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: 20,
    paddingVertical: 10,
    paddingHorizontal: 12,
    backgroundColor: colors.BLACK60,
  },
  comment: { maxWidth: '100%', flexDirection: 'row', justifyContent: 'center', gap: 4 },
  mark: { marginTop: -8, flexShrink: 0 },
  text: { flexShrink: 1, fontFamily: 'ProximaSoftBold', color: colors.WHITE },
});

const small = StyleSheet.create({
  box: { borderRadius: 14, paddingVertical: 6, paddingHorizontal: 8 },
  comment: { marginTop: 6 },
  text: { fontSize: REVIEW_FONT_SIZES.small, lineHeight: 15 },
});

const medium = StyleSheet.create({
  box: {},
  comment: { marginTop: 10 },
  text: { fontSize: REVIEW_FONT_SIZES.medium, lineHeight: 21 },
});

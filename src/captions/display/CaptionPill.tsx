/*
 * Turns the data of a caption into the props of Caption. Text, colours and number of lines are
 * taken from the data, and getLooks then adds the icon and, for streaks, fixed looks that replace
 * the general ones. A kind it doesn't know is drawn with the icon that was sent, if there is one.
 */
import { memo } from 'react';
import { LocalCaptionType } from '../../core/captionTypes';
import { t } from '../../i18n/t';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable, type VectorDrawableName } from '../../ui/icons/VectorDrawable';
import { Caption } from './Caption';
import { type CaptionSize, textOnPhoto } from './captionStyles';
import { getCaptionIcon } from './getCaptionIcon';
import type { CaptionData } from './momentOverlay';
import {
  STREAK_CAPTION_BORDER_RADIUS,
  STREAK_CAPTION_FOREGROUND_COLOR,
  STREAK_CAPTION_GAP,
  STREAK_CAPTION_PADDING_VERTICAL,
  styles as streakStyles,
} from './streakCaptionStyle';

interface Props {
  data: CaptionData;
  /** Shown when the caption has no text of its own. */
  altText?: string;
  size?: CaptionSize;
  paddingVertical?: number;
}

/** A caption with the looks it was sent with. Kinds that need no view of their own, known or not, end here. */
export const CaptionPill = memo(function CaptionPill({
  data,
  altText = '',
  size = 'medium',
  paddingVertical,
}: Props) {
  // The order of the props matters. The looks come after textStyle, so that a streak keeps its
  // own, and the caller's padding comes last, to win over that of a streak. It is spread only when
  // defined, since an undefined value would wipe out the streak's padding.
  return (
    <Caption
      text={data.text ?? altText}
      textColor={data.text_color}
      backgroundColors={getBackgroundColors(data)}
      numberOfLines={data.max_lines}
      size={size}
      textStyle={data.background?.colors.length ? undefined : textOnPhoto}
      {...getLooks(data, size)}
      {...(paddingVertical !== undefined && { paddingVertical })}
    />
  );
});

function getBackgroundColors({ background }: CaptionData) {
  // An empty list of colours counts as none and falls through to the fill for the blur.
  if (background?.colors.length) return background.colors;
  // Anything but "regular" gets the ultra-thin fill, also a caption that has no background at all.
  return [background?.material_blur === 'regular' ? colors.CAPTION_REGULAR_BG : colors.CAPTION_ULTRA_THIN_BG];
}

function getLooks({ type, icon, text = '' }: CaptionData, size: CaptionSize) {
  // Time and streak captions have a fixed icon; one that was sent with them is ignored.
  switch (type) {
    case LocalCaptionType.TIME:
      return { icon: drawIcon('ic_time', '#D9D9D9', size) };
    case LocalCaptionType.STREAK:
      return {
        icon: drawIcon('ic_streak_v2', STREAK_CAPTION_FOREGROUND_COLOR, size),
        paddingVertical: STREAK_CAPTION_PADDING_VERTICAL,
        gap: STREAK_CAPTION_GAP,
        borderRadius: STREAK_CAPTION_BORDER_RADIUS,
        textStyle: streakStyles.text,
        accessibilityLabel: t('stats_footer_streak_days', { days: text }) + t('stats_footer_streak_suffix'),
      };
    default:
      // Without an icon this gives undefined, and spreading that adds no props.
      return icon && { icon: getCaptionIcon(icon), iconType: icon.type };
  }
}

function drawIcon(resourceName: VectorDrawableName, tintColor: string, size: CaptionSize) {
  const side = size === 'small' ? 13 : 19.91;
  return (
    <BrivetVectorDrawable resourceName={resourceName} style={{ width: side, height: side, tintColor }} />
  );
}

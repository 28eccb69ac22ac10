/*
 * Draws a caption as a pill: a background, then an optional icon, then the text or a spinner.
 * Sizes come from captionStyles, and single props can override parts of them. An emoji icon is
 * held back until EmojiChecker has measured it as one that the phone can draw, and that finding is
 * kept in a set shared by all captions.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, type ReactElement, useReducer } from 'react';
import { ActivityIndicator, type StyleProp, Text, type TextStyle } from 'react-native';
import { FadeIn } from 'react-native-reanimated';
import { OverlayIconType } from '../../core/captionTypes';
import { colors } from '../../ui/colors';
import { type CaptionSize, captionStyles, getCaptionSizeStyles } from './captionStyles';
import { DynamicAnimatedText, DynamicAnimatedView } from './DynamicAnimatedView';
import { EmojiChecker } from './EmojiChecker';

interface CaptionProps {
  /** An empty text draws nothing at all. */
  text?: string;
  /** None, one for a plain fill, or more for a gradient from top to bottom. */
  backgroundColors: readonly string[];
  /**
   * Can still be overridden by a colour in textStyle, which is applied later.
   */
  textColor?: string;
  numberOfLines?: number;
  /**
   * A string when iconType is emoji, otherwise a ready element. An element together with the emoji
   * type draws no icon.
   */
  icon?: string | ReactElement;
  iconType?: string;
  /** Shows a spinner in place of the text. */
  loading?: boolean;
  /** The parts fade in and out and glide to their new places. */
  isAnimated?: boolean;
  /**
   * This, gap and borderRadius replace the value that belongs to the size. They are compared with
   * undefined, so 0 counts as a value.
   */
  paddingVertical?: number;
  gap?: number;
  borderRadius?: number;
  size?: CaptionSize;
  textStyle?: StyleProp<TextStyle>;
  /** What screen readers say in place of the text. */
  accessibilityLabel?: string;
}

/** The rounded pill that most captions are drawn in. */
export const Caption = memo(function Caption({
  text,
  backgroundColors,
  textColor = colors.WHITE90,
  numberOfLines = 1,
  icon,
  iconType,
  loading = false,
  isAnimated = false,
  paddingVertical,
  gap,
  borderRadius,
  size = 'medium',
  textStyle,
  accessibilityLabel,
}: CaptionProps) {
  // Only an empty text ends here, even while loading. An undefined one goes on, so a pill can show
  // just its icon or spinner.
  if (text === '') return null;
  const sized = getCaptionSizeStyles(size);
  // The background is the first child, so the content is painted over it. When animated, the
  // spinner has its exit switched off and vanishes at once, while a text that enters waits 300 ms
  // before it fades in. During loading the text element stays mounted with nothing in it.
  return (
    <DynamicAnimatedView
      isAnimated={isAnimated}
      style={[
        captionStyles.captionContainer,
        sized.container,
        paddingVertical !== undefined && { paddingVertical },
        borderRadius !== undefined && { borderRadius },
      ]}
    >
      <Background colors={backgroundColors} isAnimated={isAnimated} />
      <DynamicAnimatedView
        isAnimated={isAnimated}
        style={[captionStyles.captionContent, sized.content, gap !== undefined && { gap }]}
      >
        {iconType === OverlayIconType.EMOJI
          ? typeof icon === 'string' && <EmojiIcon emoji={icon} size={size} />
          : icon && (
              <DynamicAnimatedView
                isAnimated={isAnimated}
                style={[captionStyles.notEmojiIconContainer, sized.icon]}
              >
                {icon}
              </DynamicAnimatedView>
            )}
        <DynamicAnimatedView isAnimated={isAnimated} style={captionStyles.captionInnerContent}>
          {loading && (
            <DynamicAnimatedView isAnimated={isAnimated} exiting={undefined}>
              <ActivityIndicator size="small" color={colors.WHITE} />
            </DynamicAnimatedView>
          )}
          <DynamicAnimatedText
            isAnimated={isAnimated}
            entering={FadeIn.delay(300)}
            numberOfLines={numberOfLines}
            accessibilityLabel={accessibilityLabel}
            style={[captionStyles.text, sized.text, { color: textColor }, textStyle]}
          >
            {loading ? '' : text}
          </DynamicAnimatedText>
        </DynamicAnimatedView>
      </DynamicAnimatedView>
    </DynamicAnimatedView>
  );
});

/**
 * Picking out the first two colours tells the cases apart: none gives no background, one a plain
 * fill, and two or more a gradient.
 */
function Background({ colors: [first, second, ...more], isAnimated }: BackgroundProps) {
  if (first === undefined) return null;
  if (second === undefined) {
    return (
      <DynamicAnimatedView
        isAnimated={isAnimated}
        style={[captionStyles.background, { backgroundColor: first }]}
      />
    );
  }
  // Listing the first two again proves to the type checker that the gradient has at least two
  // colours.
  return <LinearGradient colors={[first, second, ...more]} style={captionStyles.background} />;
}

interface BackgroundProps {
  colors: readonly string[];
  isAnimated: boolean;
}

// What one caption found out, all others know: the icon of the next one is there from the start.
const availableEmojis = new Set<string>();

/**
 * Until the emoji is known, only the hidden checker is mounted. If it measures less than 15 wide,
 * nothing is reported and the caption stays without an icon.
 */
function EmojiIcon({ emoji, size }: { emoji: string; size: CaptionSize }) {
  // The count itself is never read. Adding to a set doesn't make React draw again, so a change of
  // state has to.
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  if (availableEmojis.has(emoji)) {
    return <Text style={[captionStyles.emoji, getCaptionSizeStyles(size).text]}>{emoji}</Text>;
  }
  const setIsEmojiAvailable = () => {
    availableEmojis.add(emoji);
    redraw();
  };
  return <EmojiChecker emoji={emoji} setIsEmojiAvailable={setIsEmojiAvailable} />;
}

/*
 * Draws a count as an accent-coloured pill whose width follows the length of its text. It doesn't
 * check for zero itself, so the caller has to mount it only while the count is positive;
 * unmounting is also what plays the exit animation.
 */
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { t } from '../../../i18n/t';
import { useCameraThemeProps } from '../../../ui/cameraThemes';
import { BrivetText } from '../../../ui/text/BrivetText';
import { usePopIn } from '../../../ui/usePopIn';
import { getCountFontSize, getCountText } from '../countText';
import { POP, POP_OUT } from '../pop';

/**
 * Indexed by text length less one: one character gives 20, two give 28 and three give 34. Any
 * other length finds no width here, so `getCountText` has to stay within one to three characters.
 */
const WIDTHS = [20, 28, 34];

/** The number of unread chats; shown only while there are any. */
export function ChatBadge({ count }: { count: number }) {
  const { accent, accentLabel } = useCameraThemeProps();
  const text = getCountText(count);
  const entrance = usePopIn(true, POP);
  return (
    <Animated.View
      accessible
      role="status"
      accessibilityLabel={`${t('chat')}: ${text}`}
      exiting={POP_OUT}
      style={[styles.badge, { width: WIDTHS[text.length - 1], backgroundColor: accent }, entrance]}
    >
      <BrivetText
        weight={700}
        numberOfLines={1}
        fontSize={getCountFontSize(count)}
        lineHeight={20}
        style={{ color: accentLabel }}
      >
        {text}
      </BrivetText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  badge: {
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 1px 2px rgba(0, 0, 0, 0.2)',
  },
});

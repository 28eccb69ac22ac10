/*
 * Shows a round accent-coloured button that opens the conversation picker. Two independent fades
 * shape its look: the pager's position drives the outer view, and whether a conversation is open
 * drives the inner one. The touch gate around both checks the tab and the conversation as well.
 */
import { Animated, StyleSheet } from 'react-native';
import Reanimated, { useAnimatedStyle } from 'react-native-reanimated';
import { t } from '../../../i18n/t';
import { NAV_BAR_HEIGHT } from '../../../navigation/navBarMetrics';
import { useCameraThemeProps } from '../../../ui/cameraThemes';
import { BrivetVectorDrawable } from '../../../ui/icons/VectorDrawable';
import { presentConversationPicker } from '../../later/sheets';
import { CHAT_TAB } from '../navTabs';
import { TabTouchGate } from '../TabTouchGate';
import { useFade } from '../useFade';
import { usePagerInterpolation } from '../usePagerInterpolation';
import { SideButton } from './SideButton';

/**
 * Pager positions. The button starts to appear at 1.45 and is complete at 2; halfway, at 1.725,
 * linear interpolation gives opacity 0.5 and scale 0.9.
 */
const NEAR_CHAT = [1.45, 2];
const OPACITIES = [0, 1];
const SCALES = [0.8, 1];

/** The pencil on the chat tab that starts a conversation. */
export function CreateConversationAccessory({ isInConversation }: { isInConversation: boolean }) {
  const { accent, accentLabel } = useCameraThemeProps();
  const visibility = useFade(!isInConversation);
  const conversationStyle = useAnimatedStyle(() => ({ opacity: visibility.value }));
  // These values belong to React Native's own `Animated`, the fade above to Reanimated. Each needs
  // a view of its own library, hence the two nested views, whose opacities multiply.
  const tabStyle = {
    opacity: usePagerInterpolation(NEAR_CHAT, OPACITIES),
    transform: [{ scale: usePagerInterpolation(NEAR_CHAT, SCALES) }],
  };
  return (
    <TabTouchGate tab={CHAT_TAB} open={!isInConversation} style={styles.layer}>
      <Animated.View style={tabStyle}>
        <Reanimated.View style={conversationStyle}>
          <SideButton
            accessibilityLabel={t('new_group')}
            rippleColor={accentLabel}
            style={[styles.button, { backgroundColor: accent }]}
            onPress={presentConversationPicker}
          >
            <BrivetVectorDrawable
              resourceName="ic_create_group_pencil"
              style={[styles.icon, { tintColor: accentLabel }]}
            />
          </SideButton>
        </Reanimated.View>
      </Animated.View>
    </TabTouchGate>
  );
}

/**
 * The layer is absolute, so it lies over whatever shares its parent and doesn't push it aside.
 */
const styles = StyleSheet.create({
  layer: StyleSheet.absoluteFill,
  button: {
    width: NAV_BAR_HEIGHT,
    height: NAV_BAR_HEIGHT,
    borderRadius: NAV_BAR_HEIGHT / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: 24, height: 24 },
});

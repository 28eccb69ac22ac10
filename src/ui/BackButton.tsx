import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { t } from '../i18n/t';
import { BrivetButton } from './BrivetButton';

/** A chevron to the left; it takes the colour that its view fills it with. */
export const backArrow =
  '<svg width="11" height="17" viewBox="0 0 11 17" xmlns="http://www.w3.org/2000/svg"><path d="M10.13.53a1.4 1.4 0 0 1 0 1.98L4.3 8.15l5.83 5.64a1.4 1.4 0 0 1-1.95 2.01L.42 9.16a1.4 1.4 0 0 1 0-2.02L8.15.5a1.4 1.4 0 0 1 1.98.03Z"/></svg>';

interface Props {
  visible: boolean;
  onPress: () => void;
}

/** Leads from the second page of a sheet back to its first; it fades away while there is none to go back to. */
export function BackButton({ visible, onPress }: Props) {
  const fade = useAnimatedStyle(
    () => ({ opacity: withTiming(visible ? 1 : 0, { duration: 200 }) }),
    [visible],
  );
  return (
    <Animated.View style={[styles.place, fade]} pointerEvents={visible ? 'auto' : 'none'}>
      <BrivetButton
        size="large"
        backgroundColor="gray"
        textColor="mediumGray"
        svgLeft={backArrow}
        svgDiameter={16}
        svgOffset={3}
        accessibilityLabel={t('go_back')}
        onPress={onPress}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ place: { alignSelf: 'flex-start', marginTop: 20, marginLeft: 20 } });

/*
 * Shows the button to the weekly posts with its badge, or an empty view in the same style. The
 * outer component decides by user id and remote config, and the inner one is mounted only when the
 * answer is yes, so its press hook doesn't run otherwise. A press is logged first and then handed
 * to the banner's own handler.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useFetchedValues } from '../../../core/remoteConfig/useFetchedValues';
import { androidQuorvaleEnabled } from '../../../core/remoteConfig/values';
import { useHandleQuorvaleBannerPress } from '../../../quorvale/useHandleQuorvaleBannerPress';
import { logNavigationEntryPointTapped } from '../../../telemetry/events/app';
import { BrivetButtonV2 } from '../../../ui/buttons/BrivetButtonV2';
import { HEADER_HEIGHT } from '../../../ui/useDimensions';
import { ChromeSurfaceBackground } from '../ChromeSurfaceBackground';
import { QuorvaleNavBadge } from './QuorvaleNavBadge';

interface Props {
  authUserId: string | null;
  style?: StyleProp<ViewStyle>;
}

/** Opens the weekly posts. Without them its place stays empty, so that the header keeps its balance. */
export function QuorvaleEntrypoint({ authUserId, style }: Props) {
  useFetchedValues();
  // The null check comes first, so the flag is only asked about a real user id.
  const isEnabled = authUserId !== null && androidQuorvaleEnabled(authUserId);
  return <View style={style}>{isEnabled && <QuorvaleButton />}</View>;
}

function QuorvaleButton() {
  const { handleQuorvaleBannerPress } = useHandleQuorvaleBannerPress({ presentationSource: 'nav_bar' });
  return (
    <>
      <BrivetButtonV2
        size="large"
        backgroundColor="clear"
        textColor="white"
        vectorDrawableLeft="ic_quorvale"
        iconDiameter={24}
        background={<ChromeSurfaceBackground />}
        accessibilityLabel="Quorvale"
        style={styles.button}
        onPress={() => {
          logNavigationEntryPointTapped('quorvale');
          handleQuorvaleBannerPress();
        }}
      />
      <View style={styles.badge}>
        <QuorvaleNavBadge />
      </View>
    </>
  );
}

/**
 * The button clips its overflow, so the badge is its sibling, not its child, and can stick out by
 * 6. Its box has a fixed width and aligns to the right, which makes a longer text grow to the
 * left.
 */
const styles = StyleSheet.create({
  button: { width: '100%', height: '100%', overflow: 'hidden' },
  badge: {
    position: 'absolute',
    // The header of a short screen leaves no room above the button.
    top: HEADER_HEIGHT < 56 ? 0 : -6,
    right: -6,
    width: 64,
    height: 32,
    alignItems: 'flex-end',
    pointerEvents: 'none',
  },
});

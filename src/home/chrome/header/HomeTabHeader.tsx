/*
 * Lays out the home tab's header as a row of three: the entrance to the weekly posts, a centre
 * button that takes the remaining width, and an empty square. The first two scale with the shared
 * `centerScale`, while `modeTransition` goes straight to the centre button.
 */
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { HOME_TAB } from '../navTabs';
import { type CenterScale, CenterScaleWrapper } from './CenterScaleWrapper';
import { HeaderCenterButton } from './HeaderCenterButton';
import { QuorvaleEntrypoint } from './QuorvaleEntrypoint';
import { TabHeaderRow } from './TabHeaderRow';

interface Props {
  authUserId: string | null;
  /** Of the buttons at the two ends. */
  size: number;
  modeTransition: SharedValue<number>;
  centerScale: CenterScale;
}

export function HomeTabHeader({ authUserId, size, modeTransition, centerScale }: Props) {
  // Both ends get this same square; equal widths are what keep the flexible middle centred in the
  // row.
  const end = { width: size, height: size };
  return (
    <TabHeaderRow tab={HOME_TAB}>
      <CenterScaleWrapper scale={centerScale}>
        <QuorvaleEntrypoint authUserId={authUserId} style={end} />
      </CenterScaleWrapper>
      <View style={styles.middle}>
        <CenterScaleWrapper scale={centerScale}>
          <HeaderCenterButton height={size} modeTransition={modeTransition} />
        </CenterScaleWrapper>
      </View>
      {/* The avatar's place, above all three headers. */}
      <View style={end} />
    </TabHeaderRow>
  );
}

/**
 * The middle stretches far past its button, so 'box-none' lets touches beside the button fall
 * through.
 */
const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', pointerEvents: 'box-none' } });

/*
 * Draws the flash switch in the top left corner of the viewfinder. It keeps no state: the mode
 * comes in as a prop, a press goes out through onToggleFlash, and the caller's shared opacity
 * fades the whole control.
 */
import { StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { CameraOverlayButton } from './CameraOverlayButton';
import { FadingOverlay } from './FadingOverlay';
import type { FlashMode } from './useCameraSetup';

interface Props {
  flashMode: FlashMode;
  onToggleFlash(): void;
  opacity: SharedValue<number>;
}

export function CameraFlashOverlay({ flashMode, onToggleFlash, opacity }: Props) {
  // Decides both the tint and the state told to screen readers; a mode other than 'on' counts as
  // off.
  const isOn = flashMode === 'on';
  const tintColor = isOn ? colors.YELLOW : colors.WHITE;
  return (
    <FadingOverlay opacity={opacity} style={styles.corner}>
      <CameraOverlayButton label={t('flash')} isOn={isOn} onPress={onToggleFlash}>
        <BrivetVectorDrawable resourceName="ic_flash_small" style={[styles.icon, { tintColor }]} />
      </CameraOverlayButton>
    </FadingOverlay>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 24, left: 24 },
  icon: { width: 13.86, height: 19.8 },
});

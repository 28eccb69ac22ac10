import { memo, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '../i18n/t';
import { IconButton } from '../ui/buttons/IconButton';
import { colors } from '../ui/colors';
import { BrivetVectorDrawable } from '../ui/icons/VectorDrawable';
import { type CameraFlipButtonHandle, HomeCameraFlipButton } from './HomeCameraFlipButton';
import { SideButton, type SideButtonProps } from './SideButton';

interface Props extends SideButtonProps {
  isDisabled: boolean;
  onFlipCameraPress(): void;
  flipButtonRef: Ref<CameraFlipButtonHandle>;
  /** Shows all captions on offer. */
  openOverlaySheet(): void;
}

/** Flips the camera; with a photo on screen it shows all captions. */
export const HomeMainRightButton = memo(function HomeMainRightButton({
  onFlipCameraPress,
  flipButtonRef,
  openOverlaySheet,
  ...button
}: Props) {
  return (
    <SideButton
      {...button}
      firstFace={<HomeCameraFlipButton ref={flipButtonRef} onPress={onFlipCameraPress} />}
      secondFace={
        <IconButton accessibilityLabel={t('overlays_sheet_title')} onPress={openOverlaySheet}>
          <BrivetVectorDrawable resourceName="ic_captions" style={styles.captions} />
        </IconButton>
      }
    />
  );
});

const styles = StyleSheet.create({
  captions: { width: 41.87, height: 34.21, tintColor: colors.WHITE90 },
});

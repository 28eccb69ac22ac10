import { memo } from 'react';
import { t } from '../i18n/t';
import { LargeIonIconButton } from '../ui/buttons/LargeIonIconButton';
import { CameraRollButton } from './library/CameraRollButton';
import { SideButton, type SideButtonProps } from './SideButton';

interface Props extends SideButtonProps {
  onCameraRollPress(): void;
  onCancelCapture(): void;
}

/** Opens the photo library; with a photo on screen it throws that away. */
export const HomeMainLeftButton = memo(function HomeMainLeftButton({
  onCameraRollPress,
  onCancelCapture,
  ...button
}: Props) {
  return (
    <SideButton
      {...button}
      firstFace={<CameraRollButton onCameraRollPress={onCameraRollPress} />}
      secondFace={
        <LargeIonIconButton iconName="close" accessibilityLabel={t('cancel')} onPress={onCancelCapture} />
      }
    />
  );
});

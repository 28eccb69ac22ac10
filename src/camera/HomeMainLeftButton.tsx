import { memo } from 'react';
import { t } from '../i18n/t';
import { LargeIonIconButton } from '../ui/buttons/LargeIonIconButton';
import { SideButton, type SideButtonProps } from './SideButton';

interface Props extends SideButtonProps {
  onCancelCapture(): void;
}

/** Throws the captured photo away. */
export const HomeMainLeftButton = memo(function HomeMainLeftButton({ onCancelCapture, ...button }: Props) {
  return (
    <SideButton
      {...button}
      secondFace={
        <LargeIonIconButton iconName="close" accessibilityLabel={t('cancel')} onPress={onCancelCapture} />
      }
    />
  );
});

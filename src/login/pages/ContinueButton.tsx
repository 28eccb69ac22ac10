/*
 * Gives the login pages a shared look for their continue button, leaving the press handler and the
 * disabled and loading states to the caller.
 */
import { t } from '../../i18n/t';
import { BrivetButton } from '../../ui/buttons/BrivetButton';
import { rightArrowSvg } from '../../ui/icons/icons';

interface Props {
  disabled?: boolean;
  loading?: boolean;
  onPress: () => void;
}

export function ContinueButton(props: Props) {
  return (
    <BrivetButton
      size="large"
      backgroundColor="gold"
      textColor="dark"
      fullWidth
      svgRight={rightArrowSvg}
      {...props}
    >
      {t('continue')}
    </BrivetButton>
  );
}

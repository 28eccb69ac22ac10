/*
 * Fixes the look of a small round-the-clock identical close button; the caller's props are spread
 * first, so they cannot replace it. The default label is looked up on each render that lacks one.
 */
import { t } from '../../i18n/t';
import { BrivetButtonV2, type BrivetButtonV2Props } from './BrivetButtonV2';

type Props = Pick<BrivetButtonV2Props, 'loading' | 'onPress' | 'accessibilityLabel'>;

/** Cancels, dismisses or opens the menu of a row. */
export function CloseButton({ accessibilityLabel = t('dismiss'), ...props }: Props) {
  return (
    <BrivetButtonV2
      {...props}
      accessibilityLabel={accessibilityLabel}
      size="small"
      backgroundColor="white10"
      textColor="white"
      iconDiameter={13.2}
      vectorDrawableLeft="ic_close_v2"
    />
  );
}

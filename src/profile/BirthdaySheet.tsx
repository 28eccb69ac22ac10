// Stand-in: no date can be picked.
import { t } from '../i18n/t';
import { BrivetText } from '../ui/text/BrivetText';

interface Props {
  dismissBottomSheet: () => void;
  presentationSource: 'profile_menu' | 'on_foreground';
}

/**
 * Renders the translated question as one centred title, whatever the props say: neither value
 * changes what appears.
 */
export const BirthdaySheet = (_: Props) => (
  <BrivetText variant="title1" weight={700} textAlign="center">
    {t('when_is_your_birthday')}
  </BrivetText>
);

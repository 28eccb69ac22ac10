/*
 * States the shortest length a password may have, with the number taken from SHORTEST_PASSWORD, so
 * that the text follows the constant when it changes.
 */
import { keepTogether } from '../../core/text';
import { t } from '../../i18n/t';
import { BrivetText } from '../../ui/text/BrivetText';
import { SHORTEST_PASSWORD } from '../contract';

export const PasswordRule = () => (
  <BrivetText variant="callout" weight={600} color="WHITE70" textAlign="center">
    {t('your_password_must_be_at_least')}{' '}
    <BrivetText weight={700} color="YELLOW">
      {keepTogether(t('n_characters', { n: SHORTEST_PASSWORD }))}
    </BrivetText>
  </BrivetText>
);

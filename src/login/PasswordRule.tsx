/*
 * Tells the user how long a password must be, with the length in a colour of its own.
 */
import { t } from '../i18n/t';
import { BrivetText } from '../ui/BrivetText';

export const SHORTEST_PASSWORD = 8;

/** Keeps the number beside what it counts. */
const NO_BREAK = '\u00a0';

/**
 * `replace` with a plain string changes only the first space, so a text like '8 characters' can't
 * break between the number and the word.
 */
export const PasswordRule = () => (
  <BrivetText variant="callout" weight={600} color="WHITE70" textAlign="center">
    {t('your_password_must_be_at_least')}{' '}
    <BrivetText weight={700} color="YELLOW">
      {t('n_characters', { n: SHORTEST_PASSWORD }).replace(' ', NO_BREAK)}
    </BrivetText>
  </BrivetText>
);

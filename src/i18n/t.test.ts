/*
 * Checks how `t` fills and picks texts, and which table `loadLanguage` leaves in place. The chosen
 * language is module state, so the English expectations come before the first load.
 */
import { currentLanguage, loadLanguage, t } from './t';

function setDeviceLanguages(...languages: string[]) {
  jest.spyOn(navigator, 'languages', 'get').mockReturnValue(languages);
  return loadLanguage();
}

// The message holds a placeholder and a replacement pattern of `String.replace`; neither may be
// expanded.
test('fills placeholders with exactly what it is given', () => {
  expect(t('you_reacted_to_message', { emoji: '💛', message: '{{emoji}} $& ' })).toBe(
    'You reacted 💛 to "{{emoji}} $& "',
  );
  expect(t('x_comments', { count: 0 })).toBe('0 Comments');
  expect(t('sending')).toBe('');
  // @ts-expect-error a missing value is a mistake; its place stays visible
  expect(t('x_comments')).toBe('{{count}} Comments');
});

test.each([
  [0, ' Brivets'],
  [1, ' Brivet'],
  [2, ' Brivets'],
])('a count of %i picks the plural form', (count, text) => {
  expect(t('stats_footer_brivets_suffix', { count })).toBe(text);
});

// German has no table: its code is kept while the texts stay English.
test.each([
  [['es-MX', 'en-US'], 'es', 'ELIMINAR'],
  [['id-ID'], 'in', 'HAPUS'],
  [['de-DE', 'es-ES'], 'de', 'DELETE'],
])('with %j the texts are in the first language, or in English', async (languages, code, text) => {
  await setDeviceLanguages(...languages);
  expect(currentLanguage()).toBe(code);
  expect(t('delete_caps')).toBe(text);
  // The Spanish table lacks this key, so the English text steps in.
  expect(t('couldnt_send_code')).toBeTruthy();
});

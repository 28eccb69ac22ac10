/*
 * Checks how the phone field's text grows, is read back as a number and leads to a flag.
 */
import { formatWhileTyping, getCountry, readPhoneNumber, selectCountry } from './phoneField';

/**
 * Types key by key, each result being the `previous` of the next edit, as in the field itself.
 */
const type = (keys: string, start: string) =>
  [...keys].reduce((text, key) => formatWhileTyping(text + key, text), start);

test('a number grows from its country’s calling code', () => {
  const text = type('2025550101', selectCountry('', 'us'));
  expect(text).toBe('+1 202 555 0101');
  expect(readPhoneNumber(text)).toBe('+12025550101');
  expect(selectCountry(text, 'fr')).toBe(text);
});

test('a zero after the calling code does no harm, a missing calling code does', () => {
  expect(readPhoneNumber(type('07400123456', selectCountry('', 'gb')))).toBe('+447400123456');
  expect(readPhoneNumber(type('2025550101', ''))).toBe('');
});

test('an edit in the middle is left alone, so that the cursor stays there', () => {
  expect(formatWhileTyping('+1 2902 555', '+1 202 555')).toBe('+1 2902 555');
});

// '+1 ' fits the selected 'ca', which therefore wins, while '+7' contradicts 'us' and falls to the
// first country of its own code.
test.each([
  ['', 'fr', 'FR'],
  ['+1 ', 'ca', 'CA'],
  ['+7', 'us', 'RU'],
  ['+49 30', 'us', 'DE'],
  ['', undefined, 'US'],
  ['', 'zz', 'US'],
])('%p on a phone in %s has the flag of %s', (text, selected, country) => {
  expect(getCountry(text, selected)).toBe(country);
});

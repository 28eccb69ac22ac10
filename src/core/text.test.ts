/*
 * Runs the text, emoji and phone helpers on small tables of input and expected output; the tests
 * share no state.
 */
import { containsOnlyEmojis, getFirstCharacterOrEmoji, isSingleEmoji } from './emoji';
import { formatPhoneForDisplay, isValidE164, parsePhone, toE164 } from './phoneNumbers';
import { capitalizeWords, isStrictlyValidEmail, mask, truncate } from './text';

test('shortens, hides and capitalizes', () => {
  // A text exactly as long as the limit stays whole, and the suffix is added on top of the limit:
  // four characters kept plus three dots make seven.
  expect([truncate('0123456789', 4), truncate('0123', 4), truncate('01234', 4, '…')]).toEqual([
    '0123...',
    '0123',
    '0123…',
  ]);
  // The first eight characters, "friend42", stay readable; after them letters and digits turn into
  // asterisks while "@" and "." remain.
  expect(mask('friend42@a.b')).toBe('friend42@*.*');
  // Splitting at single spaces leaves an empty word between the two spaces, so joining restores
  // both.
  expect(capitalizeWords('MARY  ANN')).toBe('Mary  Ann');
});

// Outer spaces are trimmed before matching. A last label needs two letters, which rules out
// "example.o", and the host part takes no underscore.
test.each([
  [' ann@mail.example.org ', true],
  ['ann@[10.0.0.1]', true],
  ['"ann lee"@example.org', true],
  ['ann@example.o', false],
  ['ann..lee@example.org', false],
  ['ann@my_host.org', false],
])('%s as an e-mail address: %s', (text, valid) => {
  expect(isStrictlyValidEmail(text)).toBe(valid);
});

test('counts a joined emoji as one', () => {
  expect([' 👨‍👩‍👧 ', '🫶', '👍👍', '👍a', ''].map(isSingleEmoji)).toEqual([true, true, false, false, false]);
  // A space may stand between emojis, a tab may not.
  expect(['👍 🇫🇷', '👍\t👍'].map(containsOnlyEmojis)).toEqual([true, false]);
  expect(['🇫🇷 Zoé', 'Zoé 🇫🇷', ''].map(getFirstCharacterOrEmoji)).toEqual(['🇫🇷', 'Z', '']);
});

test('reads phone numbers as people write them', () => {
  expect([toE164('(213) 373-4253'), toE164('abc')]).toEqual(['+12133734253', '']);
  expect(parsePhone('2133734253')).toEqual({ isE164: false });
  expect(parsePhone('+33612345678')).toEqual({ isE164: true, country: 'FR', countryCallingCode: '33' });
  expect(['+12133734253', '+1213373425', ''].map(isValidE164)).toEqual([true, false, false]);
  expect(['+33612345678', 'no number'].map(formatPhoneForDisplay)).toEqual([
    '+33 6 12 34 56 78',
    'no number',
  ]);
});

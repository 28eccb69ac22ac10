/*
 * Checks the initials of users and contacts, including emojis of several code points, missing
 * parts and extra spaces.
 */
import { generateContactInitials, generateUserInitials } from './initials';

test.each([
  [
    { first_name: ' élise ', last_name: '' },
    { twoInitialsTogether: 'É', firstInitial: 'É', lastInitial: '' },
  ],
  [
    { first_name: '👩‍🚀 Ada', last_name: 'okafor' },
    { twoInitialsTogether: '👩‍🚀O', firstInitial: '👩‍🚀', lastInitial: 'O' },
  ],
  [null, null],
])('the initials of %j', (user, initials) => {
  expect(generateUserInitials(user)).toEqual(initials);
});

// Two spaces in a row leave an empty second word, so only the first initial remains.
test.each([
  [' Ada Okafor ', 'AO'],
  ['Ada  Okafor', 'A'],
  ['', undefined],
])('a contact named %j has the initials %s', (name, initials) => {
  expect(generateContactInitials({ name })?.twoInitialsTogether).toBe(initials);
});

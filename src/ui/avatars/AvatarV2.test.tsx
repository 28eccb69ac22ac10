/*
 * Checks when an avatar falls back to initials: at once if the person has no picture, and after an
 * error if the picture doesn't load. Users and contacts are both tried, since they keep name and
 * picture under different keys.
 */
import { fireEvent, render } from '@testing-library/react';
import { AvatarV2 } from './AvatarV2';
import type { AvatarPerson } from './avatarFace';

const picture = 'https://pictures.test/ann.jpg';

// An empty address counts as no picture, and the space before "ann" is skipped. Some of these
// first letters take several UTF-16 units, so cutting a name by index would break them.
test.each<[string, AvatarPerson, string]>([
  ['a user without a picture', { profile_picture_url: '', first_name: ' ann', last_name: '' }, 'A'],
  ['a name that begins with an emoji', { first_name: '👩‍🚀 Ann', last_name: 'Lee' }, '👩‍🚀L'],
  ['a name in styled letters', { first_name: '𝓐nna', last_name: '' }, '𝓐'],
  ['a contact', { name: 'Mary Ann Smith' }, 'MA'],
  ['somebody without a name', { name: '' }, ''],
])('%s is shown by initials', (_who, contactOrUser, initials) => {
  const { container } = render(<AvatarV2 contactOrUser={contactOrUser} />);
  expect(container.textContent).toBe(initials);
  expect(container.querySelector('img')).toBeNull();
});

test.each<[string, AvatarPerson]>([
  ['user', { profile_picture_url: picture, first_name: 'Ann', last_name: 'Lee' }],
  ['contact', { name: 'Ann Lee', image: { uri: picture } }],
])("initials stand in for a %s's picture that does not load", (_who, contactOrUser) => {
  const { container } = render(<AvatarV2 contactOrUser={contactOrUser} />);
  const image = container.querySelector('img');
  expect(image?.src).toBe(picture);
  expect(container.textContent).toBe('');
  // A missing image has already failed above; the condition only narrows the type.
  if (image) fireEvent.error(image);
  expect(container.textContent).toBe('AL');
});

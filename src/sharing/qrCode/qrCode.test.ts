/*
 * Checks the encoder on one fixed text and the parser on a table of addresses, both accepted and
 * refused.
 */
import { encodeQrCode } from './encodeQrCode';
import { parseQrCodePayload } from './parseQrCodePayload';

test('a code holds bytes at the highest level of correction', () => {
  // As a number it would fit the smallest size, and so would the bytes without room for a picture.
  const { size, modules } = encodeQrCode('1'.repeat(17));
  // Seventeen bytes at level H need version 3, because version 2 holds 14; its side is 17 + 4 × 3
  // = 29.
  expect(size).toBe(29);
  expect(modules).toHaveLength(29 * 29);
  // Seven dark modules and a light one are the top of the corner pattern, which proves there is no
  // margin.
  expect(modules.slice(0, 8)).toEqual([true, true, true, true, true, true, true, false]);
});

// The first row shows that spaces around the text, the host's case, the port and empty path parts
// don't matter, and that the token stays percent-encoded.
test.each([
  [' https://BRIVET.example:444//invites/a%20b/?type=Link \n', { type: 'invite_token', token: 'a%20b' }],
  ['https://go.example/links/x/y?z=1#w', { type: 'dynamic_link', url: 'https://go.example/links/x/y?z=1#w' }],
  ['http://brivet.example/invites/a', undefined],
  ['https://brivet.example/invites/', undefined],
  ['https://brivet.example/invites/a/b', undefined],
  ['https://go.example/invites/a', undefined],
  ['https://brivet.example/links/a', undefined],
  ['no address', undefined],
])('%s asks for %o', (text, payload) => {
  const domains = { brivetDomain: 'https://brivet.example', shortLinkDomain: 'https://go.example' };
  expect(parseQrCodePayload(text, domains)).toEqual(payload);
});

/*
 * Checks that only complete http and https addresses come through as `url`, and that a refused one
 * gives null without losing the link's name.
 */
import { captionDataToLinkCaptionData } from './linkCaptionData';

test.each([
  ['https://brivet.example/a', 'https://brivet.example/a'],
  ['http://brivet.example', 'http://brivet.example'],
  ['ftp://brivet.example', null],
  ['javascript:alert(1)', null],
  ['brivet.example', null],
  [7, null],
])('of the address %p a caption opens %p', (url, opened) => {
  expect(captionDataToLinkCaptionData({ type: 'link', text: 'Tickets', payload: { url } })).toEqual({
    linkName: 'Tickets',
    url: opened,
  });
});

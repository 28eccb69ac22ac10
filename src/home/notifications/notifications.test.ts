/*
 * Feeds raw push data and links through the two parsers and compares the results with the actions
 * and data expected of them. What the link parser returns has the same shape as the data of a
 * push.
 */
import { parseNotificationAction } from './notificationAction';
import { parseNotificationUrl } from './parseNotificationUrl';

beforeAll(() => jest.spyOn(console, 'error').mockImplementation());

const unknown = { type: 'unknown' };

// An empty groupId counts as none, so the moment itself is asked for. A chat id that doesn't
// qualify drops out but leaves the chat-message action, while a missing groupId or a moment that
// isn't a string makes the action unknown.
test.each([
  [
    { type: 'moment', moment: 'm1' },
    { type: 'moment', momentId: 'm1' },
  ],
  [
    { type: 'moment', moment: 'm1', groupId: '' },
    { type: 'moment', momentId: 'm1' },
  ],
  [
    { type: 'moment', moment: 'm1', groupId: 'g1' },
    { type: 'group-moment', groupId: 'g1' },
  ],
  [{ type: 'moment', moment: 7 }, unknown],
  [{ type: 'moment', moment: { id: 'm1' } }, unknown],
  [
    { type: 'chat-message', conversationId: 'c1' },
    { type: 'chat-message', conversationId: 'c1' },
  ],
  [{ type: 'chat-message', conversationId: 'c1/messages/x' }, { type: 'chat-message' }],
  [{ type: 'chat-message', conversationId: '..' }, { type: 'chat-message' }],
  [{ type: 'chat-message', conversationId: 'toString' }, { type: 'chat-message' }],
  [
    { type: 'group-user-added', groupId: 'g1' },
    { type: 'group-user-added', groupId: 'g1' },
  ],
  [{ type: 'group-user-added' }, unknown],
  [
    { type: 'quorvale-comment', comment_uid: 'c', post_uid: 'p', thumbnail_url: 'https://a/b.jpg' },
    { type: 'quorvale-comment', commentUid: 'c', postUid: 'p', thumbnailUrl: 'https://a/b.jpg' },
  ],
  [{ type: 'toString' }, unknown],
  [{}, unknown],
  [undefined, unknown],
])('the push %j asks for %j', (data, action) => {
  // toEqual ignores properties that are undefined, so a dropped id may be absent or undefined.
  expect(parseNotificationAction({ data })).toEqual(action);
});

// Only the host decides, whatever the scheme. Of a repeated parameter the last one stays. A
// notification link without parameters gives an empty object, not null.
test.each([
  ['brivet://notification?type=moment&moment=a&moment=b', { type: 'moment', moment: 'b' }],
  ['https://notification/?type=friend-request', { type: 'friend-request' }],
  ['brivet://notification', {}],
  ['brivet://widget?type=moment', null],
  ['no link', null],
])('the link %s carries %j', (link, data) => {
  expect(parseNotificationUrl(link)).toEqual(data);
});

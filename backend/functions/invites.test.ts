/*
 * Tests invite links, usernames and following through calls made as different people on a test
 * backend. The tests rely on the people it starts with and how they stand to each other: ben is a
 * friend of ada's, dan is not, and nova is a celebrity. Within a test the calls build on one
 * another, as when a token from one is the payload of the next.
 */
import { startTestBackend } from '../../scripts/test/backend';
import { callAs } from '../../scripts/test/callAs';

const backend = startTestBackend();

// biome-ignore lint/suspicious/noExplicitAny: each function answers something else.
const call = (uid: string, name: string, payload: object) => callAs<any>(backend(), uid, name, payload);

const shorten = (uid: string, link: string) =>
  call(uid, 'createDynamicLink', {
    dynamicLinkInfo: {
      link,
      domainUriPrefix: 'https://brivet.example/links',
      androidInfo: { androidPackageName: 'app' },
      iosInfo: { iosBundleId: 'app', iosAppStoreId: '1' },
      navigationInfo: { enableForcedRedirect: true },
      socialMetaTagInfo: { socialTitle: 'Add me', socialDescription: 'Photos', socialImageLink: '' },
    },
  });

test('a short link leads to its maker, as they stand to whoever opens it', async () => {
  const { data } = await call('ada', 'generateInviteToken', {});
  const link = `https://brivet.example/invites/${data.invite_token}?type=Link`;
  const { data: short } = await shorten('ada', link);
  expect((await call('dan', 'resolveDynamicLink', { link: short.link })).data).toEqual({ link });
  // The same token is opened by three people, since the status must be worked out for the viewer
  // and not for the maker.
  for (const [viewer, friendship_status] of [
    ['ada', 'current-user'],
    ['ben', 'friends'],
    ['dan', 'none'],
  ]) {
    const inviter = await call(viewer as string, 'fetchUserForInviteToken', data);
    expect(inviter.data.user).toMatchObject({ uid: 'ada', friendship_status });
  }

  // Once blocked, dan must get the same 404 for a real token as for one that nobody has.
  await call('ada', 'blockFriend', { user_uid: 'dan' });
  for (const [name, payload] of [
    ['fetchUserForInviteToken', data],
    ['fetchUserForInviteToken', { invite_token: 'nobody' }],
    ['resolveDynamicLink', { link: 'https://brivet.example/links/nothing' }],
  ] as const) {
    expect(await call('dan', name, payload)).toMatchObject({ status: 404 });
  }
  expect(await shorten('ada', 'https://elsewhere.example/')).toMatchObject({ status: 400 });
});

test('a username leads to its owner, unless they want to be found by friends only', async () => {
  const follow = () => call('chloe', 'resolveDynamicLink', { link: 'https://brivet.example/Ada' });
  // Without a match, the empty array leaves invite_token undefined instead of throwing at the
  // destructuring.
  const [, invite_token] = /invites\/(.+)\?type=UsernameLink$/.exec((await follow()).data.link) ?? [];
  const { data } = await call('chloe', 'fetchUserForInviteToken', { invite_token });
  expect(data.user.uid).toBe('ada');

  await call('ada', 'changeProfileInfo', { username_discoverability_disabled: true });
  expect(await follow()).toMatchObject({ status: 404 });
});

test('a celebrity has a limited number of places, and a waiting list', async () => {
  const getPlaces = async () =>
    (await call('ada', 'fetchUserV2', { user_uid: 'nova' })).data.celebrity_data.friend_count;
  const follow = (uid: string) => call(uid, 'sendFollowRequest', { celebrity_uid: 'nova' });
  const getStatus = (uid: string) => call(uid, 'getFriendshipStatus', { user_id: 'nova' });
  expect(await getPlaces()).toBe(24);

  // Ada's second request must not take another place: the count goes from 24 to 25, not 26, and
  // ben finds none left.
  await follow('ada');
  await follow('ada');
  await follow('ben');
  expect([await getStatus('ada'), await getStatus('ben'), await getPlaces()]).toEqual([
    'outgoing-follow-request',
    'follower-waitlist',
    25,
  ]);
  // Taking back ada's request frees a place, which ben has after asking again.
  await call('ada', 'deleteFollowRequest', { user_uid: 'nova', direction: 'outgoing' });
  await follow('ben');
  expect([await getStatus('ada'), await getStatus('ben')]).toEqual(['none', 'outgoing-follow-request']);
  // Ben has just taken the last place, yet dan's request is no error. Following ada is one,
  // because she is no celebrity.
  expect(await follow('dan')).toMatchObject({ status: 200 });
  expect(await call('dan', 'sendFollowRequest', { celebrity_uid: 'ada' })).toMatchObject({ status: 404 });
});

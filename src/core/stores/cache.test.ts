/*
 * Runs the cache against a store and files that really keep what is written, and checks what
 * survives: unsent moments and their files, writes on a full phone, timestamps, and damaged
 * entries. Most values are put in through the cache's own setters; damaged ones go straight into
 * `cacheMMKV`, as no setter would write them.
 */
import { Timestamp } from '../../native/documents';
import { fileExists, writeText } from '../../native/files';
import { getDirectoryPath } from '../files';
import { cache, cacheMMKV, type StoredLocalMoment } from './cache';

// The tests share one store and the uid "me", so moments of one would turn up in the next.
beforeEach(() => {
  cacheMMKV.clearAll();
  jest.spyOn(console, 'error').mockImplementation();
});

const uploads = getDirectoryPath('uploads');

/**
 * Writes both files, so a moment counts as unsent until a test changes its paths or gives it a
 * finished status.
 */
async function localMoment(name: string, upload_status: string): Promise<StoredLocalMoment> {
  const moment = {
    upload_status,
    media_to_upload: { uri: `${uploads}${name}.jpg` },
    thumbnail_url: `${uploads}${name}-small.jpg`,
  };
  await writeText(moment.media_to_upload.uri, name);
  await writeText(moment.thumbnail_url, name);
  return moment;
}

test('finished moments go with their files, and those that lost a file can not be sent', async () => {
  const lostItsFile = await localMoment('lost', 'waiting');
  lostItsFile.thumbnail_url = `${uploads}nowhere.jpg`;
  const waiting = await localMoment('waiting', 'uploading');
  const sent = { ...(await localMoment('sent', 'uploaded')), caption: 'Nobody reads this again' };
  const video: StoredLocalMoment = await localMoment('video', 'uploading');
  // The look-up prefers `video_url`, so this moment stays although its recording is gone.
  video.video_url = video.media_to_upload.uri;
  video.media_to_upload = { uri: 'file:///cache/recording-that-the-system-removed.mp4' };
  cache.setLocalMoments('me', { sent, waiting, video, lostItsFile, damaged: {} as StoredLocalMoment });
  // The caption is already dropped on writing, before any clean-up has run.
  expect(cacheMMKV.getString('local_moments_me')).not.toContain(sent.caption);

  expect(await cache.getLocalMoments('me')).toEqual({ waiting, video });
  // The second read finds nothing to drop and returns the stored record as it is.
  expect(await cache.getLocalMoments('me')).toEqual({ waiting, video });
  expect(await fileExists(waiting.media_to_upload.uri)).toBe(true);
  expect(await fileExists(sent.media_to_upload.uri)).toBe(false);
});

test('a photo taken during the clean-up is kept', async () => {
  const sent = await localMoment('sent', 'uploaded');
  const waiting = await localMoment('waiting', 'waiting');
  const taken = await localMoment('taken', 'waiting');
  cache.setLocalMoments('me', { sent, waiting });

  // Not awaited on purpose: the first read happens before this call returns, so it sees only
  // `sent` and `waiting`. The next line adds `taken`, and the clean-up must remove `sent` from a
  // fresh read to keep it.
  const cleaning = cache.getLocalMoments('me');
  cache.setLocalMoments('me', { sent, waiting, taken });

  expect(await cleaning).toEqual({ waiting, taken });
  expect(await cache.getLocalMoments('me')).toEqual({ waiting, taken });
});

test('a full phone takes no photo in, and goes on without all else', () => {
  const long = 'x'.repeat(2000);
  // Leaves too little room for the 2,000 characters of `long`. The invite token goes through
  // `keepValue`, which swallows the error, while `addLocalMoment` writes directly and throws.
  localStorage.setItem('others', 'x'.repeat(4_999_000 - JSON.stringify(localStorage).length));
  cache.setInviteToken('me', long);
  expect(cache.getInviteToken('me')).toBeUndefined();
  const photo = { upload_status: 'waiting', media_to_upload: { uri: long }, thumbnail_url: '' };
  expect(() => cache.addLocalMoment('me', 'md5', photo)).toThrow('quota');
  localStorage.removeItem('others');
});

test('a profile keeps its timestamps', () => {
  const profile = { uid: 'me', joined: new Timestamp(12, 345), lookalike: { seconds: 1, nanoseconds: 2 } };
  cache.setCurrentUserProfile('me', profile);
  expect(cache.getCurrentUserProfile('me')).toEqual(profile);
  // `toEqual` ignores classes, so a plain object with the same fields would pass the line above.
  expect(cache.getCurrentUserProfile<typeof profile>('me')?.joined).toBeInstanceOf(Timestamp);
});

test('what can not be read counts as nothing; what the server gives again may stay', () => {
  cacheMMKV.set('friends_me', '[{');
  cacheMMKV.set('hidden_friend_uids_me', '[{');
  cacheMMKV.set('blocked_users_me', '{"uid":"eve"}');
  cacheMMKV.set('dismissed_fof_uids_me', '[null,"dan"]');
  cacheMMKV.set(
    'user_profile_me',
    '{"at":{"__type":"__FirestoreTimestamp__","seconds":"?","nanoseconds":0}}',
  );

  expect(cache.getFriends('me')).toBeNull();
  expect(cache.getHiddenFriendUids('me')).toBeNull();
  expect(cache.getBlockedUsers('me')).toBeNull();
  expect(cache.getDismissedFofUids('me')).toEqual(['dan']);
  expect(cache.getCurrentUserProfile('me')).toBeNull();
  // Friends are stored with `keep`, so their unreadable text stays, while that of the hidden uids
  // is removed on reading.
  expect(cacheMMKV.contains('friends_me')).toBe(true);
  expect(cacheMMKV.contains('hidden_friend_uids_me')).toBe(false);
});

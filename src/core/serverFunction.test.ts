/*
 * Sends calls made with `serverFunction` to a test server and checks both directions: what
 * arrives, gathered in `calls`, and what the caller gets for a given `answer`. The order of tests
 * matters, because an address once picked stays for the whole run. Later calls still arrive, as
 * the configured addresses are paths on this same server.
 */
import { z } from 'zod';
import { serveJson } from '../../scripts/test/serveJson';
import { setBackendUrl } from '../native/browser/backend';
import { setDefaults } from '../native/remoteConfigClient';
import { dataOf, nothing } from './contract';
import { fetchRemoteConfigPromise } from './remoteConfig/service';
import { serverFunction } from './serverFunction';

/**
 * Only `reply` is used at run time; the payload schema just types the argument, which may be left
 * out because every member is optional.
 */
const markAsRead = serverFunction('markAsRead', {
  payload: z.object({ md5: z.string().optional(), analytics: z.looseObject({}).optional() }),
  reply: nothing,
});

const calls: { path: string; payload: Record<string, unknown> }[] = [];
let address: string;
let answer: unknown = { status: 200 };

beforeAll(async () => {
  address = await serveJson((path, body) => {
    if (body) calls.push({ path, payload: (body as { data: Record<string, unknown> }).data });
    return { result: answer };
  });
  setBackendUrl(address);
  // A fetch still under way could activate other values in the middle of a test.
  await fetchRemoteConfigPromise;
});

beforeEach(() => {
  calls.length = 0;
});

test('every call tells who is calling, and keeps what it was given', async () => {
  // Frozen, so writing the analytics into the caller's own object would throw. The caller's
  // `screen` is kept, but its `platform` gives way to the app's.
  const payload = Object.freeze({ md5: 'a1', analytics: { platform: 'toaster', screen: 'camera' } });
  await markAsRead(payload);
  await markAsRead();

  const [post, read] = calls;
  expect(post?.payload).toMatchObject({ md5: 'a1', analytics: { platform: 'android', screen: 'camera' } });
  const flags = Array.from({ length: 10 }, (_, index) => [`android_flag_${index + 1}`, 0]);
  expect(read?.payload).toEqual({
    analytics: expect.objectContaining({ experiments: Object.fromEntries(flags) }),
  });
});

test('calls go to one of the configured addresses for good, and to the usual one while there is none', async () => {
  const callWith = async (functions_domains: string) => {
    // Set directly, since `override` would drop this key.
    await setDefaults({ functions_domains });
    await markAsRead();
    return calls.at(-1)?.path;
  };
  const addresses = ['a', 'b', 'c', 'd'].map((name) => `${address}/${name}`);

  expect(await callWith('')).toBe('/functions/markAsRead');
  expect(await callWith('[]')).toBe('/functions/markAsRead');
  const log = jest.spyOn(console, 'error').mockImplementation();
  expect(await callWith('oops')).toBe('/functions/markAsRead');
  // Valid JSON, but its entry is no URL, so the schema refuses it. A failed or empty list picks
  // nothing, and the next call reads the setting anew.
  expect(await callWith('["oops"]')).toBe('/functions/markAsRead');
  expect(log).toHaveBeenCalledWith(expect.objectContaining({ message: 'Unable to parse functions_domains' }));
  log.mockRestore();

  const picked = await callWith(JSON.stringify(addresses));
  expect(picked).toMatch(/^\/[abcd]\/markAsRead$/);
  // Were each call to pick among the four again, eight repeats would come about by chance only
  // once in 65,536 runs.
  for (let call = 0; call < 8; call++) expect(await callWith(JSON.stringify(addresses))).toBe(picked);
});

describe('an answer', () => {
  const count = serverFunction('count', {
    payload: z.object({}),
    reply: dataOf(z.string().transform(Number)),
  });

  afterEach(() => {
    answer = { status: 200 };
  });

  // A missing status counts as 200, and 400 is the first that refuses. A bare text skips the
  // status check, then fails the reply's schema. "Taken" stands in `error`, not `errors`, so it is
  // found in `body` only.
  test.each([
    ['with status 399 passes', { status: 399, data: '7' }, 7],
    ['without a status passes', { data: '7' }, 7],
    ['of another kind fails', { status: 200, data: 7 }, { message: expect.stringContaining('count') }],
    ['that is no answer fails', 'fine', { message: expect.stringContaining('count') }],
    ['with status 400 is a refusal', { status: 400, data: '7' }, { status: 400, text: undefined }],
    ['with an error is a refusal', { status: 200, errors: ['No'], data: '7' }, { status: 200, text: 'No' }],
    [
      'can refuse with more than a text',
      { status: 601, error: 'Taken' },
      { status: 601, body: expect.objectContaining({ error: 'Taken' }) },
    ],
  ])('%s', async (_name, body, outcome) => {
    answer = body;
    const call = count();
    // A number is the expected result; an object describes the expected rejection.
    if (typeof outcome === 'number') expect(await call).toBe(outcome);
    else await expect(call).rejects.toMatchObject(outcome);
  });
});

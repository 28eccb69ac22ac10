/*
 * Checks what server function calls send, and how their answers are judged and read. For the
 * calls, a test server gathers the payloads in `calls`, emptied before each test. The tests of
 * answers pass bodies straight to the two functions that judge them, so nothing is sent.
 */
import { z } from 'zod';
import { serveJson } from '../../scripts/test/serveJson';
import { setBackendUrl } from '../native/backend';
import { fetchRemoteConfigPromise, override } from './remoteConfig/service';
import {
  markAsRead,
  postMomentV2,
  safeParseFunctionResponse,
  validateFunctionResponseWithNestedData,
} from './serverFunctions';

const calls: { path: string; payload: Record<string, unknown> }[] = [];
let address: string;

beforeAll(async () => {
  address = await serveJson((path, body) => {
    // The payload travels under `data`. A request without a body is answered but not noted.
    if (body) calls.push({ path, payload: (body as { data: Record<string, unknown> }).data });
    return { result: { status: 200 } };
  });
  setBackendUrl(address);
  // Lets the fetch that the import started come to its end, so that it can't change values during
  // a test.
  await fetchRemoteConfigPromise;
});

beforeEach(() => {
  calls.length = 0;
});

test('every call tells who is calling, and keeps what it was given', async () => {
  const payload = Object.freeze({ md5: 'a1', analytics: { platform: 'toaster', screen: 'camera' } });
  await postMomentV2(payload);
  // Called only after the first has been answered, so the order in `calls` is certain.
  await markAsRead();

  const [post, read] = calls;
  expect(post?.payload).toMatchObject({ md5: 'a1', analytics: { platform: 'android', screen: 'camera' } });
  const flags = Array.from({ length: 10 }, (_, index) => [`android_flag_${index + 1}`, 0]);
  // `toEqual` allows no member beside `analytics`: a call without a payload adds nothing else.
  expect(read?.payload).toEqual({
    analytics: expect.objectContaining({ experiments: Object.fromEntries(flags) }),
  });
});

test('calls go to one of the configured addresses for good, and to the usual one while there is none', async () => {
  const callWith = async (functions_domains: string) => {
    await override({ functions_domains });
    await markAsRead();
    return calls.at(-1)?.path;
  };
  const addresses = ['a', 'b', 'c', 'd'].map((name) => `${address}/${name}`);

  expect(await callWith('')).toBe('/functions/markAsRead');
  expect(await callWith('[]')).toBe('/functions/markAsRead');
  const log = jest.spyOn(console, 'error').mockImplementation();
  expect(await callWith('oops')).toBe('/functions/markAsRead');
  expect(await callWith('["oops"]')).toBe('/functions/markAsRead');
  expect(log).toHaveBeenCalledWith(expect.objectContaining({ message: 'Unable to parse functions_domains' }));
  log.mockRestore();

  const picked = await callWith(JSON.stringify(addresses));
  expect(picked).toMatch(/^\/[abcd]\/markAsRead$/);
  for (let call = 0; call < 8; call++) expect(await callWith(JSON.stringify(addresses))).toBe(picked);
});

describe('an answer', () => {
  const unknownError = 'Unknown cloud function error';

  // The last two columns are the message expected with the status check and without it. Status 400
  // alone fails only with the check, while a listed error fails either way.
  test.each([
    ['with status 399 passes', { status: 399, data: 'hi' }, undefined, undefined],
    ['with status 400 fails', { status: 400, data: 'hi' }, unknownError, undefined],
    ['with an error fails in spite of its status', { status: 200, errors: ['No'] }, 'No', 'No'],
  ])('%s', (_name, data, error, errorWithoutStatusCheck) => {
    // Turns a throw into its message and a pass into `undefined`, the same form that `parse`
    // gives, so one loop can hold both functions to the same outcome.
    const check = (checkStatus: boolean) => {
      try {
        validateFunctionResponseWithNestedData({ data }, checkStatus);
      } catch (refusal) {
        return (refusal as Error).message;
      }
    };
    const parse = (checkStatus: boolean) => {
      const outcome = safeParseFunctionResponse({ data }, z.string(), checkStatus);
      return outcome.success ? undefined : outcome.error.message;
    };
    for (const read of [check, parse]) {
      expect(read(true)).toBe(error);
      expect(read(false)).toBe(errorWithoutStatusCheck);
    }
  });

  test('gives its data as the schema reads it, or says what is wrong with it', () => {
    // The cast lets malformed bodies past the compiler.
    const read = (body: unknown) =>
      safeParseFunctionResponse({ data: body as never }, z.string().transform(Number));

    expect(read({ status: 200, data: '7' })).toEqual({ success: true, data: 7 });
    // The empty path says that the data itself is wrong: a number where the schema wants text.
    expect(read({ status: 200, data: 7 })).toMatchObject({ error: { issues: [{ path: [] }] } });
    // The data is missing too, yet the match demands exactly one issue, the one about `status`.
    expect(read({ status: 'fine' })).toMatchObject({ error: { issues: [{ path: ['status'] }] } });
    // Even no body at all must come back as a failed result, not as a throw.
    expect(read(undefined).success).toBe(false);
  });
});

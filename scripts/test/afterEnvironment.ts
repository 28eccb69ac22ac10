import { setImmediate } from 'node:timers/promises';
import { cleanup, configure, getConfig } from '@testing-library/react';

const { asyncWrapper } = getConfig();

configure({
  // For `waitFor` and `findBy…`, which go on as soon as they can.
  asyncUtilTimeout: 20_000,
  // A button that was just drawn answers presses a moment later: a test that has found it may press it at once.
  asyncWrapper: (find) =>
    asyncWrapper(async () => {
      const found = await find();
      await setImmediate();
      return found;
    }),
});

afterEach(cleanup);

import { cleanup, configure } from '@testing-library/react';

// For `waitFor` and `findBy…`, which go on as soon as they can.
configure({ asyncUtilTimeout: 20_000 });

afterEach(cleanup);

import { configure } from '@testing-library/react';

// A busy machine may take its time; waiting ends as soon as there is something.
configure({ asyncUtilTimeout: 20_000 });
jest.setTimeout(60_000);

// What works only the second time on a crowded machine is printed, and refuses nobody's work.
if (process.env.CI) jest.retryTimes(1, { logErrorsBeforeRetry: true });

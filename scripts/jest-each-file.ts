import { format } from 'node:util';
import { configure } from '@testing-library/react';
import { closeRealtime, configureRealtime } from '@/platform/realtime/connection';

// A busy machine may take its time; waiting ends as soon as there is something.
configure({ asyncUtilTimeout: 20_000 });
jest.setTimeout(60_000);

// On a crowded machine a test may need a second attempt. Its first failure is printed, and doesn’t stop the work.
if (process.env.CI) jest.retryTimes(1, { logErrorsBeforeRetry: true });

// The local service is the realtime database too. An open connection would keep the test file from ending.
configureRealtime({ databaseUrl: `${location.origin}/`, apiKey: '', emulator: true });
afterAll(closeRealtime);

// Replies and pushes of the local service arrive when they do, as in the app: React would warn of each of them.
beforeAll(() => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});

const EXPECTED = [
  // Animations mark what they draw for test helpers of their own.
  /React does not recognize the `jest\w+` prop/,
  // Some routes take functions. Nothing here stores the state of the navigation, which those would break.
  /Non-serializable values were found in the navigation state/,
];

let warnings: string[] = [];
for (const name of ['error', 'warn'] as const) {
  console[name] = (...said: unknown[]) => {
    const warning = format(...said);
    if (!EXPECTED.some((expected) => expected.test(warning))) warnings.push(warning);
  };
}

// A warning is a fault of the app or of its test. A test that wants one catches it: `jest.spyOn(console, 'error')`.
afterEach(() => {
  const unexpected = warnings;
  warnings = [];
  if (unexpected.length) throw new Error(`Unexpected warnings:\n\n${unexpected.join('\n\n')}`);
});

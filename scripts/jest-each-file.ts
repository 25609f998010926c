import { format } from 'node:util';
import { configure } from '@testing-library/react';
import { closeRealtime, configureRealtime } from '@/platform/realtime/connection';

// On a busy machine this can take long. The wait ends as soon as there is a result.
configure({ asyncUtilTimeout: 20_000 });
jest.setTimeout(60_000);

// On a crowded machine a test may need a second attempt. Its first failure is printed, and the run goes on.
if (process.env.CI) jest.retryTimes(1, { logErrorsBeforeRetry: true });

// The local service is the realtime database too. An open connection would keep the test file from ending.
configureRealtime({ databaseUrl: `${location.origin}/`, apiKey: '', emulator: true });
afterAll(closeRealtime);

// Replies and pushes of the local service come at any time, as in the app. React would warn of each one.
beforeAll(() => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});

// Each test finds the page as its file has prepared it: its address and what is stored, with nothing of an earlier test.
let prepared: { address: string; stores: [Storage, Record<string, string>][] } | undefined;
beforeEach(() => {
  prepared ??= {
    address: location.href,
    stores: [localStorage, sessionStorage].map((stored) => [stored, { ...stored }]),
  };
  history.replaceState(null, '', prepared.address);
  for (const [stored, values] of prepared.stores) {
    stored.clear();
    for (const [name, value] of Object.entries(values)) stored.setItem(name, value);
  }
});

const EXPECTED = [
  // Animations mark their elements for test helpers that aren't used here.
  /React does not recognize the `jest\w+` prop/,
  // Some routes have functions as parameters. That is only a problem if the navigation's state is stored.
  /Non-serializable values were found in the navigation state/,
];

let warnings: string[] = [];
for (const name of ['error', 'warn'] as const) {
  console[name] = (...said: unknown[]) => {
    const warning = format(...said);
    if (!EXPECTED.some((expected) => expected.test(warning))) warnings.push(warning);
  };
}

// Warnings are faults of the app or its test. To expect one: `jest.spyOn(console, 'error')`.
afterEach(() => {
  const unexpected = warnings;
  warnings = [];
  if (unexpected.length) throw new Error(`Unexpected warnings:\n\n${unexpected.join('\n\n')}`);
});

import { peopleTable } from './data/people';
import { ONE_TIME_CODE } from './routes/server';

/** What people need to know when they open the app for the first time. */
export const signInHint = [
  `Sign in with one of these numbers and the code ${ONE_TIME_CODE}:`,
  ...peopleTable().map((line) => `  ${line}`),
  `Codes in e-mails are ${ONE_TIME_CODE} too. A company's code is the first word of its name and 24: NAKHLA24.`,
].join('\n');

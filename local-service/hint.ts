import { peopleTable } from './data/people';
import { ONE_TIME_CODE } from './routes/server';

/** What somebody needs to know who opens the app for the first time. */
export const signInHint = [
  `Sign in with one of these numbers and the code ${ONE_TIME_CODE}:`,
  ...peopleTable().map((line) => `  ${line}`),
].join('\n');

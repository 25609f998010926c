import serverData from './data/server';
import { freshData } from './records';
import { ONE_TIME_CODE } from './routes/server';

const [patient] = freshData()(serverData).patients;

/** What somebody needs to know who opens the app for the first time. */
export const signInHint = `Sign in with +${patient!.countryCode} ${patient!.mobile} and the code ${ONE_TIME_CODE}.`;

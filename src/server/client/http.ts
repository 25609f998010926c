import axios from 'axios';
import { readClock, readClockOfFailure } from './server-clock';
import { limitTime, noteTimeOut } from './time-limits';

/** The one HTTP client. Its defaults (address, token, language, versions) are set by `configureAxios`. */
export const http = axios.create();

http.interceptors.request.use(limitTime);
http.interceptors.response.use(undefined, noteTimeOut);
http.interceptors.response.use(readClock, readClockOfFailure);

import axios, { type AxiosResponse, isAxiosError } from 'axios';
import { noteServerTime } from '@/foundation/server-time';
import { limitTime, noteCause, sentAt } from './time-limits';

/** The one HTTP client. Its defaults (address, token, language, versions) are set by `configureAxios`. */
export const http = axios.create();

http.interceptors.request.use(limitTime);
http.interceptors.response.use(undefined, noteCause);
http.interceptors.response.use(readClock, readClockOfFailure);

/** A reply from a cache has the date at which it was made, which says nothing about the clock now. */
const mayBeKept = ({ headers }: AxiosResponse) =>
  headers.age !== undefined ||
  headers.expires !== undefined ||
  headers['last-modified'] !== undefined ||
  /max-age=0*[1-9]/.test(String(headers['cache-control']));

/** Sets the clock by a reply's date, which has whole seconds and lies between sending and arrival. */
function readClock(reply: AxiosResponse) {
  const sent = sentAt.get(reply.config);
  const written = Date.parse(String(reply.headers.date));
  if (sent && !mayBeKept(reply)) noteServerTime(written - Date.now(), written + 999 - sent);
  return reply;
}

/** A refusal has a date too. */
function readClockOfFailure(failure: unknown): never {
  if (isAxiosError(failure) && failure.response) readClock(failure.response);
  throw failure;
}

import axios, { type AxiosResponse, isAxiosError } from 'axios';
import { noteServerTime } from '@/foundation/server-time';
import { limitTime, noteTimeOut, sentAt } from './time-limits';

/** The one HTTP client. Its defaults (address, token, language, versions) are set by `configureAxios`. */
export const http = axios.create();

http.interceptors.request.use(limitTime);
http.interceptors.response.use(undefined, noteTimeOut);
http.interceptors.response.use(readClock, readClockOfFailure);

/** A reply that a browser, a phone or a server in between had kept tells the time at which it was made. */
const mayBeKept = ({ headers }: AxiosResponse) =>
  headers.age !== undefined ||
  headers.expires !== undefined ||
  headers['last-modified'] !== undefined ||
  /max-age=0*[1-9]/.test(String(headers['cache-control']));

/** Every reply tells when it was written, in whole seconds: after the request was sent, before the reply was there. */
function readClock(reply: AxiosResponse) {
  const sent = sentAt.get(reply.config);
  const written = Date.parse(String(reply.headers.date));
  if (sent && !mayBeKept(reply)) noteServerTime(written - Date.now(), written + 999 - sent);
  return reply;
}

/** A refusal has a clock too. */
function readClockOfFailure(failure: unknown): never {
  if (isAxiosError(failure) && failure.response) readClock(failure.response);
  throw failure;
}

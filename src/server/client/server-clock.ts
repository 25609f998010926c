import { type AxiosResponse, isAxiosError } from 'axios';
import { noteServerTime } from '@/foundation/server-time';
import { sentAt } from './time-limits';

/** What a browser, a phone or somebody on the way had kept tells the time at which it was made. */
const mayBeKept = ({ headers }: AxiosResponse) =>
  headers.age !== undefined ||
  headers.expires !== undefined ||
  headers['last-modified'] !== undefined ||
  /max-age=0*[1-9]/.test(String(headers['cache-control']));

/** Every reply tells when it was written, in whole seconds: after the request was sent, before the reply was there. */
export function readClock(reply: AxiosResponse) {
  const sent = sentAt.get(reply.config);
  const written = Date.parse(String(reply.headers.date));
  if (sent && !mayBeKept(reply)) noteServerTime(written - Date.now(), written + 999 - sent);
  return reply;
}

/** A refusal has a clock too. */
export function readClockOfFailure(failure: unknown): never {
  if (isAxiosError(failure) && failure.response) readClock(failure.response);
  throw failure;
}

import { isAxiosError } from 'axios';
import { NotDoneError, RequestError } from './errors';

/** What the server answered with when it refused a request; nothing when no answer came. */
export function replyOf(failure: unknown): { status: number; data: unknown } | undefined {
  if (failure instanceof NotDoneError) return replyOf(failure.failure);
  const response = isAxiosError<unknown>(failure) ? failure.response : undefined;
  return response && { status: response.status, data: response.data };
}

/** The status of a refusal, mapped or straight from the HTTP client. */
export const statusOf = (failure: unknown) =>
  failure instanceof RequestError ? failure.status : replyOf(failure)?.status;

/** Whether the same request may be answered otherwise soon: the server was broken, busy, or asked too often. */
export const isPassing = (status: number) => status >= 500 || status === 408 || status === 429;

/**
 * For deletions: whether there is nothing left to delete. An earlier attempt has worked although its reply
 * got lost, or another device was faster.
 */
export const isGone = (failure: unknown): boolean => statusOf(failure) === 404;

import { isAxiosError } from 'axios';

/** What the server answered with when it refused a request; nothing when no answer came. */
export function replyOf(failure: unknown): { status: number; data: unknown } | undefined {
  const response = isAxiosError<unknown>(failure) ? failure.response : undefined;
  return response && { status: response.status, data: response.data };
}

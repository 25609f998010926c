import { type AxiosError, type AxiosResponse, isAxiosError } from 'axios';
import { isNeverSent, isReading, isTimeOut } from '@/server/client/time-limits';
import {
  BadRequestError,
  ConflictError,
  ForbiddenError,
  InternalServerError,
  NetworkError,
  NotConfirmedError,
  NotFoundError,
  OfflineError,
  RequestError,
  TimeOutError,
  UnAuthenticatedError,
} from './errors';
import { refusalText, serverMessage } from './server-message';

function withoutReply(failure: unknown): Error {
  const isRead = isReading((failure as AxiosError | undefined)?.config);
  if (isTimeOut(failure)) return isRead ? new TimeOutError() : new NotConfirmedError();
  return isNeverSent(failure) && !isRead ? new OfflineError() : new NetworkError();
}

/** Turns a failure of the HTTP client into one of the app's errors. Statuses without a class pass. */
export function mapAxiosError(failure: unknown): Error {
  if (failure instanceof RequestError) return failure;
  const response = (failure as { response?: AxiosResponse<unknown> } | undefined)?.response;
  if (!response) return withoutReply(failure);
  const error = refusalOf(response);
  return error ? Object.assign(error, { status: response.status }) : (failure as Error);
}

function refusalOf(response: AxiosResponse<unknown>): RequestError | undefined {
  const message = serverMessage(response.data, ['error', 'msg', 'message']) ?? refusalText(response.data);
  // A refusal with words in `msg` is meant for the patient, whatever its status.
  if (serverMessage(response.data, ['msg'])) return new ForbiddenError(message);
  switch (response.status) {
    case 400:
      return new BadRequestError(message);
    case 401:
      return new UnAuthenticatedError();
    case 403:
      return new ForbiddenError();
    case 404:
      return new NotFoundError(message);
    case 409:
      return new ConflictError(message);
    case 500:
      return new InternalServerError(JSON.stringify(response.data));
    default:
      return undefined;
  }
}

/**
 * Whether the connection is to blame, so that the same request may work in a moment. After a time-out that
 * isn't known.
 */
export function gotNoReply(failure: unknown): boolean {
  const known = isAxiosError(failure) ? mapAxiosError(failure) : failure;
  return known instanceof NetworkError && !(known instanceof TimeOutError);
}

/** Waits for a request, and turns its failures into the app's errors. */
export async function mapped<Reply>(request: Promise<Reply>): Promise<Reply> {
  try {
    return await request;
  } catch (failure) {
    throw mapAxiosError(failure);
  }
}

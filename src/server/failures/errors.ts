import { strings } from '@/foundation/strings';

/** A failed request in the app's own terms. Without a message of the server it carries the general sentence. */
export abstract class RequestError extends Error {
  /** The status of the server's refusal; absent when no reply came. */
  status?: number;

  constructor(message?: string) {
    super(message || strings.someThingWentWrong);
  }
}

/** No reply came: no connection, a time-out, or the request was given up. */
export class NetworkError extends RequestError {}

/** A read whose time ran out. For the patient that is no connection, but the wait was long enough for once. */
export class TimeOutError extends NetworkError {}

/**
 * A write whose time ran out: the server may have done it, so it is neither called failed nor sent again by itself.
 */
export class NotConfirmedError extends RequestError {
  constructor() {
    super(strings.notConfirmed);
  }
}

/** The reply got lost, but the server was asked and has nothing of it: the patient can press again. */
export class NotDoneError extends RequestError {}

export class UnAuthenticatedError extends RequestError {
  constructor() {
    super(strings.signInUnchecked);
  }
}

export class ForbiddenError extends RequestError {}
export class BadRequestError extends RequestError {}
export class NotFoundError extends RequestError {}
export class ConflictError extends RequestError {}

/** Carries the whole reply as its message, for reports; a screen shows `errorText` instead. */
export class InternalServerError extends RequestError {}

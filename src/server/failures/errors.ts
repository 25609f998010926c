import { strings } from '@/foundation/strings';

/** A failed request in the app's own terms. If the server sent no message, it has the general sentence. */
export abstract class RequestError extends Error {
  /** The status of the server's refusal; absent when no reply came. */
  status?: number;
  /** Whether the server may have done it after all, if the error itself knows. */
  readonly isUncertain?: boolean;

  constructor(message?: string) {
    super(message || strings.someThingWentWrong);
  }
}

/** No reply came: no connection, a time-out, or the request was given up. */
export class NetworkError extends RequestError {}

/** A read whose time ran out. The patient is told of a bad connection, but it isn't tried again. */
export class TimeOutError extends NetworkError {}

/** A write that was made without a connection. Nothing of it has left the device. */
export class OfflineError extends NetworkError {
  readonly isUncertain = false;

  constructor() {
    super(strings.makeSureYourConnected);
  }
}

/** A write whose time ran out. The server may have done it, so it is neither called failed nor repeated. */
export class NotConfirmedError extends RequestError {
  readonly isUncertain = true;

  constructor() {
    super(strings.notConfirmed);
  }
}

/** The reply got lost, and the server has nothing of the change: the patient can press again. */
export class NotDoneError extends RequestError {
  readonly isUncertain = false;
  /** The failure of the change itself. */
  readonly failure: unknown;

  constructor(message: string, failure: unknown) {
    super(message);
    this.failure = failure;
  }
}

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

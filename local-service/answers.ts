/** An answer other than "200 with this JSON". A handler returns one, or throws it with `fail`. */
export class Answer {
  constructor(
    readonly status: number,
    readonly body?: unknown,
    readonly headers: Record<string, string> = {},
  ) {}
}

/**
 * Ends the request with a failure. The body has the form of the real request's: { error }, { message } or {
 * msg }. The app shows a `msg` whatever the status is.
 */
export function fail(status: number, body: unknown = {}): never {
  throw new Answer(status, body);
}

export const answer = (status: number, body?: unknown) => new Answer(status, body);

/** Bytes or text of another type than JSON, for instance a PDF document or a page. */
export const file = (type: string, body: string | Uint8Array, headers: Record<string, string> = {}) =>
  new Answer(200, body, { 'content-type': type, ...headers });

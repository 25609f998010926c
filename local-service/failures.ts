import { bestMatch } from './paths';

/** What should fail, as a developer or a test has asked with POST /local/fail. */
export type Failure = {
  /** If missing, any method. */
  method?: string;
  /** Written like the path of a route, with `:names` for parts that don't matter. */
  path: string;
  /** 0 breaks the connection without an answer. If missing, the request is only answered late. */
  status?: number;
  body?: unknown;
  /** The number of requests that fail. If missing, all until the next reset. */
  times?: number;
  delayMs?: number;
};

export class Failures {
  private planned: Failure[] = [];

  add(failure: Failure) {
    this.planned.push(failure);
  }

  /** The failure that is planned for a request. Counts it as used once. */
  take(method: string, path: string): Failure | undefined {
    const possible = this.planned.filter(
      (failure) => failure.times !== 0 && (!failure.method || failure.method.toUpperCase() === method),
    );
    const failure = bestMatch(possible, path)?.item;
    if (failure?.times) failure.times -= 1;
    return failure;
  }

  clear() {
    this.planned = [];
  }
}

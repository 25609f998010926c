import { bestMatch } from './paths';

/** What a developer or a test asked to go wrong: POST /local/fail. */
export type Failure = {
  /** Any method when left out. */
  method?: string;
  /** Written like a route's path, with `:names` for parts that don't matter. */
  path: string;
  /** 0 breaks the connection without an answer. Without a status the request is answered, only later. */
  status?: number;
  body?: unknown;
  /** How many requests it hits; all of them until the next reset when left out. */
  times?: number;
  delayMs?: number;
};

export class Failures {
  private planned: Failure[] = [];

  add(failure: Failure) {
    this.planned.push(failure);
  }

  /** The failure planned for a request, used up by one. */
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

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
  /** The answer only comes after POST /local/release. */
  isHeld?: boolean;
};

export class Failures {
  private planned: Failure[] = [];
  private waiting = new Set<() => void>();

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

  /** Ends when the answer may go out. */
  async wait({ isHeld, delayMs }: Failure) {
    if (!isHeld && !delayMs) return;
    await new Promise<void>((go) => {
      this.waiting.add(go);
      if (!isHeld) setTimeout(go, delayMs);
    });
  }

  /** Lets all answers go that wait, and those to later requests. */
  release() {
    for (const failure of this.planned) failure.isHeld = false;
    for (const go of this.waiting) go();
    this.waiting.clear();
  }

  clear() {
    this.release();
    this.planned = [];
  }
}

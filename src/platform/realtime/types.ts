export type RealtimeUser = { uid: string };

/** A node, or the part of its children that is asked for. */
export type RealtimeQuery = {
  path: string;
  orderByChild?: string;
  limitToLast?: number;
  startAt?: string | number | boolean | null;
  endAt?: string | number | boolean | null;
  equalTo?: string | number | boolean | null;
};

export type RealtimeTarget = string | RealtimeQuery;

export type ChildListeners<T> = {
  added?: (value: T, key: string) => void;
  changed?: (value: T, key: string) => void;
  removed?: (value: T, key: string) => void;
};

export type RealtimeSettings = {
  databaseUrl: string;
  apiKey: string;
  /** True for the local service, which answers the sign-in as well. */
  emulator?: boolean;
};

/** `code` is "database/permission-denied", "database/unavailable" or another of the service's codes. */
export class RealtimeError extends Error {
  readonly name = 'RealtimeError';

  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}

/** The database writes its codes in two ways, and both leave out the name of the service. */
export function realtimeError(cause: unknown): RealtimeError {
  if (cause instanceof RealtimeError) return cause;
  const { code, message } = (cause ?? {}) as { code?: unknown; message?: unknown };
  const text = typeof message === 'string' ? message : String(cause);
  const given =
    typeof code === 'string' ? code : /^\w*permission_denied/i.test(text) ? 'permission_denied' : 'unknown';
  return new RealtimeError(
    given.includes('/') ? given : `database/${given.toLowerCase().replaceAll('_', '-')}`,
    text,
  );
}

/*
 * Checks a request body against a table of rules and returns only the fields asked for. The words
 * in Kinds work twice: Fields turns them into types for the caller, and fits tests the values with
 * them when a request comes in.
 */
import { fail } from './answers';

type Kinds = {
  text: string;
  number: number;
  boolean: boolean;
  list: unknown[];
  record: Record<string, unknown>;
  /** 24 hexadecimal digits. */
  id: string;
};
type Kind = keyof Kinds;

/**
 * `text` gives string, and `text?` gives string or undefined.
 */
type Fields<Wanted extends Record<string, Kind | `${Kind}?`>> = {
  [Name in keyof Wanted]: Wanted[Name] extends Kind
    ? Kinds[Wanted[Name]]
    : Wanted[Name] extends `${infer Optional extends Kind}?`
      ? Kinds[Optional] | undefined
      : never;
};

const fits: Record<Kind, (value: unknown) => boolean> = {
  text: (value) => typeof value === 'string' && value.trim() !== '',
  // Refuses NaN, the infinities and digits sent as text.
  number: (value) => typeof value === 'number' && Number.isFinite(value),
  boolean: (value) => typeof value === 'boolean',
  list: Array.isArray,
  record: (value) => typeof value === 'object' && value !== null && !Array.isArray(value),
  id: (value) => typeof value === 'string' && /^[0-9a-f]{24}$/.test(value),
};

/** Reads fields from a body. If one is missing or has another type, the request ends with 400. */
export function fields<Wanted extends Record<string, Kind | `${Kind}?`>>(
  body: Record<string, unknown>,
  wanted: Wanted,
): Fields<Wanted> {
  const taken: Record<string, unknown> = {};
  for (const [name, rule] of Object.entries(wanted)) {
    // A null counts as left out, so an optional field may be null; false, 0 and empty text still
    // reach the check.
    const value = body[name] ?? undefined;
    const kind = rule.replace('?', '') as Kind;
    if (value === undefined && rule.endsWith('?')) continue;
    if (!fits[kind](value)) fail(400, { error: `${name} must be given as ${kind}` });
    taken[name] = value;
  }
  return taken as Fields<Wanted>;
}

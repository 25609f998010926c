import { strings } from '@/foundation/strings';
import { momentOf } from '@/foundation/text/written-date';

/**
 * Readers for what comes from outside. A field that is missing or of another kind becomes the empty value of its
 * kind, so that a record has every field that its type promises.
 */
export type Fields = Record<string, unknown>;

export const asRecord = (value: unknown): Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Fields) : {};

export function asText(value: unknown, otherwise = ''): string {
  if (typeof value === 'string') return value;
  return typeof value === 'number' ? String(value) : otherwise;
}

export function asNumber(value: unknown, otherwise = 0): number {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : otherwise;
}

/** Milliseconds since 1970, whether they come as a number, as its text or as a date. */
export const asMoment = momentOf;

export const asFlag = (value: unknown): boolean => Boolean(value) && value !== 'false';

/** Reads each entry with the given reader. Anything but a list becomes an empty list. */
export const asList = <Item>(value: unknown, read: (entry: unknown) => Item): Item[] =>
  Array.isArray(value) ? value.map((entry) => read(entry)) : [];

/** The named fields of a record, each through the same reader. */
export const readAll = <Name extends string, Value>(
  names: readonly Name[],
  record: Fields,
  read: (value: unknown) => Value,
) => Object.fromEntries(names.map((name) => [name, read(record[name])])) as Record<Name, Value>;

/** A text that the server gives once per language. */
export type LocalText = { ar: string; en: string };

/** One text for both languages when the server sends only one; a language without a text takes the other's. */
export function asLocalText(value: unknown): LocalText {
  if (typeof value === 'string') return { ar: value, en: value };
  const { ar, en } = asRecord(value);
  return { ar: asText(ar) || asText(en), en: asText(en) || asText(ar) };
}

/** For texts that the app can replace in each language: a missing one isn't taken from the other language. */
export function asOwnTexts(value: unknown): LocalText {
  const { ar, en } = asRecord(value);
  return { ar: asText(ar), en: asText(en) };
}

/** The text of the current language. Call it where the text is drawn or in a `select`, not when it is stored. */
export const localText = (text: LocalText | undefined): string => text?.[strings.getLanguage()] ?? '';

/** What the server sent as a text, in the current language. As with `localText`, not for what is stored. */
export const textOf = (value: unknown): string => localText(asLocalText(value));

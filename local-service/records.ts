import { createHash, randomBytes } from 'node:crypto';
import { fail } from './answers';

/** A text in both languages, as the servers store it. */
export type Text = { ar: string; en: string };

export const text = (ar: string, en: string): Text => ({ ar, en });

/** Gives the records of another data file. They are made once, and shared until the next reset. */
export type Data = <Records>(seed: Seed<Records>) => Records;
export type Seed<Records> = (data: Data) => Records;

/** Defines the records of a domain. It runs again after each reset, so that nothing has to be restored. */
export const defineData = <Records>(seed: Seed<Records>) => seed;

export function freshData(): Data {
  const made = new Map<unknown, unknown>();
  const data: Data = (seed) => {
    if (!made.has(seed)) made.set(seed, seed(data));
    return made.get(seed) as ReturnType<typeof seed>;
  };
  return data;
}

/** An id that is the same at every start, so that links and cached answers still work after a restart. */
export const idOf = (kind: string, number: number | string = 0) =>
  createHash('sha1').update(`${kind} ${number}`).digest('hex').slice(0, 24);

export const newId = () => randomBytes(12).toString('hex');

/** The record with this `_id` or `id`. If there is none, the request ends with 404. */
export function find<Item extends { _id: string } | { id: string }>(list: Item[], id: unknown): Item {
  const found = list.find((item) => ('_id' in item ? item._id : item.id) === id);
  return found ?? fail(404, { message: 'Not found' });
}

type CountName = 'pageCount' | 'pageNumber' | 'totalPages';

/** One page of a list. Some requests have another name for the number of pages: set it with `count`. */
export function page<Item, Count extends CountName = 'pageCount'>(
  list: Item[],
  query: URLSearchParams,
  { limit = 10, count = 'pageCount' as Count }: { limit?: number; count?: Count } = {},
) {
  const number = Math.max(1, Number(query.get('page')) || 1);
  const size = Number(query.get('limit')) || limit;
  const envelope = {
    data: list.slice((number - 1) * size, number * size),
    page: number,
    totalCount: list.length,
    [count]: Math.ceil(list.length / size),
  };
  return envelope as { data: Item[]; page: number; totalCount: number } & Record<Count, number>;
}

type Localized<Value> = Value extends Text
  ? string
  : Value extends readonly (infer Item)[]
    ? Localized<Item>[]
    : Value extends object
      ? { [Key in keyof Value]: Localized<Value[Key]> }
      : Value;

/** A copy in which each text only has the wanted language. */
export function localize<Value>(value: Value, language: keyof Text): Localized<Value> {
  const walk = (part: unknown): unknown => {
    if (Array.isArray(part)) return part.map(walk);
    if (!part || typeof part !== 'object') return part;
    const keys = Object.keys(part);
    if (keys.length === 2 && 'ar' in part && 'en' in part) return part[language];
    return Object.fromEntries(Object.entries(part).map(([key, inner]) => [key, walk(inner)]));
  };
  return walk(value) as Localized<Value>;
}

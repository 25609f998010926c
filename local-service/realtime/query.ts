import { compareKeys, compareValues, isTree, toKept, type Tree, type Value } from './values';

/** The query in the form in which the database's client sends it. */
export type WireQuery = {
  /** The child to sort by: ".key", ".value", or nothing for the usual order. */
  i?: string;
  /** First value, its key, and whether it belongs to the result. */
  sp?: unknown;
  sn?: string;
  sin?: boolean;
  /** Last value, its key, and whether it belongs to the result. */
  ep?: unknown;
  en?: string;
  ein?: boolean;
  /** The highest number of entries, and the side from which they are counted. */
  l?: number;
  vf?: 'l' | 'r';
};

type Entry = [key: string, value: Value];

function sortValue([key, value]: Entry, index: string | undefined): Value | undefined {
  if (index === '.key') return key;
  if (index === '.value') return value;
  if (!index || index === '.priority') return undefined;
  return index
    .split('/')
    .reduce<Value | undefined>((inner, part) => (isTree(inner) ? inner[part] : undefined), value);
}

export function select(value: Value | undefined, query: WireQuery): Value | undefined {
  if (!isTree(value)) return value;
  const order = (a: Value | undefined, b: Value | undefined) =>
    query.i === '.key' ? compareKeys(String(a), String(b)) : compareValues(a, b);
  /** Compares an entry with an end of the wanted range. Below 0 it is before that, above 0 after it. */
  const beside = (entry: Entry, edge: unknown, key: string | undefined) =>
    order(sortValue(entry, query.i), toKept(edge)) || (key === undefined ? 0 : compareKeys(entry[0], key));

  let entries = Object.entries(value).toSorted(
    (a, b) => order(sortValue(a, query.i), sortValue(b, query.i)) || compareKeys(a[0], b[0]),
  );
  if ('sp' in query) {
    const allowed = (distance: number) => distance > 0 || (distance === 0 && query.sin !== false);
    entries = entries.filter((entry) => allowed(beside(entry, query.sp, query.sn)));
  }
  if ('ep' in query) {
    const allowed = (distance: number) => distance < 0 || (distance === 0 && query.ein !== false);
    entries = entries.filter((entry) => allowed(beside(entry, query.ep, query.en)));
  }
  if (query.l !== undefined) {
    entries = query.vf === 'l' ? entries.slice(0, query.l) : entries.slice(-query.l);
  }
  const selected: Tree = Object.fromEntries(entries);
  return entries.length ? selected : undefined;
}

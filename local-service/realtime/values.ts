import { createHash } from 'node:crypto';

/** Values as the realtime database stores them. There is no null, and an empty record counts as nothing. */
export type Value = string | number | boolean | Tree;
export type Tree = { [key: string]: Value };
type Kept = Value | undefined;

export const isTree = (value: Kept): value is Tree => typeof value === 'object';

/** Turns a written value into its stored form. `before` is the present value, for increments. */
export function toKept(written: unknown, before?: Kept): Kept {
  if (written === null || written === undefined) return undefined;
  if (typeof written !== 'object') return written as Value;
  const serverValue = (written as Record<string, unknown>)['.sv'];
  if (serverValue === 'timestamp') return Date.now();
  if (serverValue) {
    const { increment } = serverValue as { increment: number };
    return (typeof before === 'number' ? before : 0) + increment;
  }
  if ('.value' in written) return toKept(written['.value']);
  const tree: Tree = {};
  for (const [key, inner] of Object.entries(written)) {
    const kept = key === '.priority' ? undefined : toKept(inner, isTree(before) ? before[key] : undefined);
    if (kept !== undefined) tree[key] = kept;
  }
  return Object.keys(tree).length ? tree : undefined;
}

const isWhole = (key: string) => /^(0|-?[1-9]\d{0,9})$/.test(key);

export function compareKeys(a: string, b: string) {
  if (isWhole(a) && isWhole(b)) return Number(a) - Number(b);
  if (isWhole(a) !== isWhole(b)) return isWhole(a) ? -1 : 1;
  return a < b ? -1 : a > b ? 1 : 0;
}

/** The order in which the database sorts types: nothing, false, true, numbers, texts, records. */
function rank(value: Kept) {
  if (value === undefined) return 0;
  if (typeof value === 'boolean') return value ? 2 : 1;
  return typeof value === 'number' ? 3 : typeof value === 'string' ? 4 : 5;
}

export function compareValues(a: Kept, b: Kept) {
  if (rank(a) !== rank(b)) return rank(a) - rank(b);
  if (isTree(a) || a === b) return 0;
  return (a as number) < (b as number) ? -1 : 1;
}

/** The hash with which the database's client names a value in a transaction. */
export function hashOf(value: Kept): string {
  if (value === undefined) return '';
  const written = isTree(value)
    ? Object.keys(value)
        .toSorted(compareKeys)
        .map((key) => `:${key}:${hashOf(value[key])}`)
        .join('')
    : `${typeof value}:${typeof value === 'number' ? bitsOf(value) : value}`;
  return createHash('sha1').update(written).digest('base64');
}

function bitsOf(value: number) {
  const bytes = Buffer.alloc(8);
  bytes.writeDoubleBE(value);
  return bytes.toString('hex');
}

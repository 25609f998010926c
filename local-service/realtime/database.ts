import { isTree, toKept, type Tree, type Value } from './values';

const keysOf = (path: string) => path.split('/').filter(Boolean);

type Listener = { keys: string[]; changed: () => void };

/** The data of the realtime database. The servers use it directly, the clients through sockets. */
export class Database {
  private root: Tree = {};
  private readonly listeners = new Set<Listener>();

  read(path: string): Value | undefined {
    let value: Value | undefined = this.root;
    for (const key of keysOf(path)) value = isTree(value) ? value[key] : undefined;
    return isTree(value) && !Object.keys(value).length ? undefined : value;
  }

  /** The value in the form that a client's `val()` gives. Null if there is none. */
  get(path: string): unknown {
    return toLists(this.read(path)) ?? null;
  }

  set(path: string, value: unknown) {
    this.write(path, value);
    this.tell([path]);
  }

  /** Changes several places below a path at once. Listeners hear of it once. */
  update(path: string, values: Record<string, unknown>) {
    const paths = Object.keys(values).map((key) => `${path}/${key}`);
    for (const [index, value] of Object.values(values).entries()) this.write(paths[index]!, value);
    this.tell(paths);
  }

  /** Adds a child under a new key that sorts after those before it. */
  push(path: string, value: unknown): string {
    const key = newKey();
    this.set(`${path}/${key}`, value);
    return key;
  }

  listen(path: string, changed: () => void): () => void {
    const listener = { keys: keysOf(path), changed };
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  }

  clear() {
    this.root = {};
    for (const { changed } of this.listeners) changed();
  }

  private write(path: string, value: unknown) {
    const kept = toKept(value, this.read(path));
    const keys = keysOf(path);
    const last = keys.pop();
    if (last === undefined) {
      this.root = isTree(kept) ? kept : {};
      return;
    }
    const above: [Tree, string][] = [];
    let tree = this.root;
    for (const key of keys) {
      const next = tree[key];
      const inner = isTree(next) ? next : {};
      tree[key] = inner;
      above.push([tree, key]);
      tree = inner;
    }
    if (kept === undefined) delete tree[last];
    else tree[last] = kept;
    for (const [holder, key] of above.toReversed()) {
      const inner = holder[key];
      if (isTree(inner) && !Object.keys(inner).length) delete holder[key];
    }
  }

  private tell(paths: string[]) {
    const written = paths.map(keysOf);
    for (const { keys, changed } of this.listeners) {
      const touched = written.some((path) =>
        path.slice(0, keys.length).every((key, index) => key === keys[index]),
      );
      if (touched) changed();
    }
  }
}

/** Children that are numbered from 0 without a gap become a list, as in the client. */
function toLists(value: Value | undefined): unknown {
  if (!isTree(value)) return value;
  const entries = Object.entries(value).map(([key, inner]) => [key, toLists(inner)] as const);
  const isList = entries.every(([key], index) => key === String(index));
  return isList ? entries.map(([, inner]) => inner) : Object.fromEntries(entries);
}

const KEY_DIGITS = '-0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ_abcdefghijklmnopqrstuvwxyz';
let lastMoment = 0;

/** A key that is sorted after all earlier ones. */
export function newKey() {
  lastMoment = Math.max(lastMoment + 1, Date.now());
  return keyAt(
    lastMoment,
    Array.from({ length: 12 }, () => KEY_DIGITS[Math.floor(Math.random() * 64)]).join(''),
  );
}

/** The time in eight characters, then something unique. The client's keys look the same and sort along. */
export function keyAt(moment: number, rest: string) {
  let digits = '';
  for (let left = moment; digits.length < 8; left = Math.floor(left / 64)) {
    digits = KEY_DIGITS[left % 64] + digits;
  }
  return digits + rest;
}

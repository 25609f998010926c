import { type QueryKey } from '@tanstack/react-query';

const settled = (part: unknown): unknown => {
  if (Array.isArray(part)) return part.map(settled);
  return part === undefined ? null : part;
};

/**
 * The key of a cached reply. A missing part counts as null, and missing parts at the end are left out. So all
 * callers that mean the same reply find the same entry, even after a restart.
 */
export function queryKey(...parts: unknown[]): QueryKey {
  const key = parts.map(settled);
  while (key.length > 1 && key.at(-1) === null) key.pop();
  return key;
}

/**
 * Makes the key of a query: `const postKey = keyOf('community-post')` gives `postKey(id)` for one entry and
 * `postKey()` for all that begin like it. `postKey.root` is its name alone.
 */
export const keyOf = (root: string) =>
  Object.assign((...parts: unknown[]): QueryKey => queryKey(root, ...parts), { root });

/** Reads the `:names` of a pattern from a path. Undefined if the path doesn't match. */
export function matchPath(pattern: string, path: string): Record<string, string> | undefined {
  const wanted = pattern.split('/');
  const given = path.split('/');
  if (wanted.length !== given.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, part] of wanted.entries()) {
    const value = given[index]!;
    if (part.startsWith(':') && value) params[part.slice(1)] = decodeURIComponent(value);
    else if (part !== value) return undefined;
  }
  return params;
}

/** If several patterns match, the one with the fewest names counts: "posts/mine" before "posts/:id". */
export function bestMatch<Item extends { path: string }>(items: Item[], path: string) {
  const matches = items.flatMap((item) => {
    const params = matchPath(item.path, path);
    return params ? [{ item, params }] : [];
  });
  return matches.toSorted((a, b) => Object.keys(a.params).length - Object.keys(b.params).length)[0];
}

const MAIN_SERVER = '/server/';

/** Leaves out the base of the main server's paths. The paths of other servers stay complete. */
export const shortPath = (pathname: string) =>
  pathname.startsWith(MAIN_SERVER) ? pathname.slice(MAIN_SERVER.length) : pathname;

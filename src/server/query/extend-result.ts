/**
 * Adds or replaces fields in the result of a query without reading the others. A screen is drawn again only
 * for the fields that it reads, and a plain copy would read them all.
 */
export function extendResult<Result extends object, Added extends object>(
  result: Result,
  added: Added,
): Omit<Result, keyof Added> & Added {
  const extended = {};
  for (const name of Object.keys(result) as (keyof Result)[]) {
    Object.defineProperty(extended, name, {
      enumerable: true,
      configurable: true,
      get: () => result[name],
    });
  }
  Object.defineProperties(extended, Object.getOwnPropertyDescriptors(added));
  return extended as Omit<Result, keyof Added> & Added;
}

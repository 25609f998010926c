/** A text in place of each of its literal values, so that both languages only have to agree in kind. */
type Loose<T> = T extends string
  ? string
  : T extends (...args: infer A) => infer R
    ? (...args: A) => R
    : T extends readonly (infer E)[]
      ? Loose<E>[]
      : T extends object
        ? { [K in keyof T]: Loose<T[K]> }
        : T;

/**
 * The texts of one part of the app. A key that one language lacks, or has in another kind, fails the type check.
 */
export function defineStrings<const En extends object>(tables: {
  en: En;
  ar: { [K in keyof Loose<En>]: Loose<En>[K] };
}): { en: Loose<En>; ar: Loose<En> } {
  return tables as unknown as { en: Loose<En>; ar: Loose<En> };
}

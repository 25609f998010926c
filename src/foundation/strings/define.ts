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

type Texts = { en: object; ar: object };
type Together<Part> = (Part extends unknown ? (part: Part) => void : never) extends (all: infer All) => void
  ? All
  : never;

/** The texts of a feature that keeps them in a file for each of its screens. */
export function joinStrings<Parts extends Texts[]>(...parts: Parts): Together<Parts[number]> {
  const [en, ar]: [Record<string, unknown>, Record<string, unknown>] = [{}, {}];
  for (const part of parts) {
    const twice = Object.keys(part.en).find((key) => key in en);
    if (twice) throw new Error(`Two files define the text "${twice}".`);
    Object.assign(en, part.en);
    Object.assign(ar, part.ar);
  }
  return { en, ar } as Together<Parts[number]>;
}

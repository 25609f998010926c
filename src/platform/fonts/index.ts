import { faceName, fetchCommon, load, ready } from './load';

let loading: Promise<void> | undefined;

/**
 * Makes the app's font families known. Phones need this before the first text is drawn; a browser replaces
 * the letters when a font arrives. If a font fails, the system's letters stay.
 */
export function loadFonts(): Promise<void> {
  loading ??= load().catch(() => {});
  return loading;
}

/** Like `loadFonts`, for a start in this language. */
export async function loadFontsFor(language: 'ar' | 'en'): Promise<void> {
  await loadFonts();
  fetchCommon(language);
}

/** Resolves when the fonts of what is on screen are there, and soon in any case. */
export async function fontsReady(): Promise<void> {
  await loadFonts();
  await ready();
}

/**
 * The `fontFamily` for a family and weight. iOS finds each face by one name only. For browsers it also names
 * the letters to show until the font is there.
 */
export const fontFamily = (family: string, weight: string | number = 400): string => faceName(family, weight);

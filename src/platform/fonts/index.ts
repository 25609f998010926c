import { faceName, fetchCommon, load, ready } from './load';

let loading: Promise<void> | undefined;

/**
 * Makes the app's font families known. Phones need this before the first text is drawn, the browser exchanges
 * the letters when a font arrives. A font that fails leaves the system's letters.
 */
export function loadFonts(): Promise<void> {
  loading ??= load().catch(() => {});
  return loading;
}

/** `loadFonts`, for a start in this language. */
export async function loadFontsFor(language: 'ar' | 'en'): Promise<void> {
  await loadFonts();
  fetchCommon(language);
}

/** Settles when the fonts of what is on screen are there, and soon in any case. */
export async function fontsReady(): Promise<void> {
  await loadFonts();
  await ready();
}

/**
 * The `fontFamily` for a family and weight: iOS finds one face by one name only, and the browser is told which
 * letters to show until the font is there.
 */
export const fontFamily = (family: string, weight: string | number = 400): string => faceName(family, weight);

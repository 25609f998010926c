import { Asset } from 'expo-asset';
import { type ArabicFace, arabicFamilies, type LatinFace, latinFamilies } from './families';
import ranges from './for-browsers/ranges.json';

const LONGEST_WAIT = 1200;
const STYLE_ID = 'halvio-fonts';

/** The files come from `scripts/cut-fonts.js`. */
const arabicFiles = (): Record<ArabicFace, Record<keyof typeof ranges, number>> => ({
  light: {
    everyday: require('./for-browsers/arabic-light-everyday.woff2'),
    rest: require('./for-browsers/arabic-light-rest.woff2'),
  },
  regular: {
    everyday: require('./for-browsers/arabic-regular-everyday.woff2'),
    rest: require('./for-browsers/arabic-regular-rest.woff2'),
  },
  medium: {
    everyday: require('./for-browsers/arabic-medium-everyday.woff2'),
    rest: require('./for-browsers/arabic-medium-rest.woff2'),
  },
  semibold: {
    everyday: require('./for-browsers/arabic-semibold-everyday.woff2'),
    rest: require('./for-browsers/arabic-semibold-rest.woff2'),
  },
  bold: {
    everyday: require('./for-browsers/arabic-bold-everyday.woff2'),
    rest: require('./for-browsers/arabic-bold-rest.woff2'),
  },
});

const latinFiles = (): Record<LatinFace, number> => ({
  light: require('./for-browsers/latin-light.woff2'),
  regular: require('./for-browsers/latin-regular.woff2'),
  medium: require('./for-browsers/latin-medium.woff2'),
  semibold: require('./for-browsers/latin-semibold.woff2'),
  bold: require('./for-browsers/latin-bold.woff2'),
  extraBold: require('./for-browsers/latin-extrabold.woff2'),
});

/** One family stands for one weight. It claims all weights, or browsers would thicken it for bolder texts. */
function rule(family: string, file: number, letters?: string) {
  const { uri } = Asset.fromModule(file);
  const range = letters ? `unicode-range:${letters};` : '';
  return `@font-face{font-family:"${family}";src:url("${uri}");font-weight:1 1000;font-display:swap;${range}}`;
}

/** Naming all fonts costs nothing: browsers fetch one only when a text on screen needs it. */
export async function load() {
  if (typeof document === 'undefined' || document.getElementById(STYLE_ID)) return;
  const arabic = arabicFiles();
  const latin = latinFiles();
  const arabicRules = (family: string, face: ArabicFace, letters: 'all' | 'arabic') => [
    rule(family, arabic[face].rest, ranges.rest[letters]),
    rule(family, arabic[face].everyday, ranges.everyday[letters]),
  ];
  const style = document.createElement('style');
  style.id = STYLE_ID;
  style.textContent = [
    ...Object.entries(arabicFamilies).flatMap(([family, face]) => arabicRules(family, face, 'all')),
    ...Object.entries(latinFamilies).map(([family, face]) => rule(family, latin[face])),
    // Names of people stay in Arabic in the English interface, so these families need Arabic letters too.
    ...Object.keys(latinFamilies).flatMap((family) => arabicRules(family, arabicFor(family), 'arabic')),
  ].join('\n');
  document.head.append(style);
}

/** The fonts of most texts on a first screen. */
const common = {
  ar: ['alfont_com_IBMPlexArabic-Medium', 'alfont_com_IBMPlexArabic-Regular'],
  en: ['AirbnbCerealMedium', 'AirbnbCerealBook'],
};

/** Starts to fetch the common fonts while the first screen is still being built. */
export function fetchCommon(language: 'ar' | 'en') {
  if (typeof document === 'undefined' || !document.fonts) return;
  const letter = language === 'ar' ? 'ع' : 'a';
  for (const family of common[language]) document.fonts.load(`16px "${family}"`, letter).catch(() => {});
}

function arabicFor(latinFamily: string): ArabicFace {
  if (/light$/i.test(latinFamily)) return 'light';
  if (/bold$/i.test(latinFamily)) return 'bold';
  if (/medium$/i.test(latinFamily)) return 'medium';
  return 'regular';
}

export async function ready() {
  if (typeof document === 'undefined' || !document.fonts) return;
  // Texts ask for their fonts when the browser lays them out. Reading a size makes it do that now.
  document.body.getBoundingClientRect();
  await Promise.race([document.fonts.ready, new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))]);
}

export const faceName = (family: string, _weight: string | number) => `${family}, system-ui, sans-serif`;

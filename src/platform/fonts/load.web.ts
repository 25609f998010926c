import { Asset } from 'expo-asset';
import { arabicFamilies, latinFamilies } from './faces';

const LONGEST_WAIT = 1200;
const STYLE_ID = 'halvio-fonts';

const ARABIC_LETTERS = 'U+0600-06FF, U+0750-077F, U+08A0-08FF, U+FB50-FDFF, U+FE70-FEFF';

/** One family stands for one weight. It claims all weights, or browsers would thicken it for bolder texts. */
function rule(family: string, face: number, letters?: string) {
  const { uri } = Asset.fromModule(face);
  const range = letters ? `unicode-range:${letters};` : '';
  return `@font-face{font-family:"${family}";src:url("${uri}");font-weight:1 1000;font-display:swap;${range}}`;
}

/** Naming all fonts costs nothing: browsers fetch one only when a text on screen needs it. */
export async function load() {
  if (typeof document === 'undefined' || document.getElementById(STYLE_ID)) return;
  const style = document.createElement('style');
  style.id = STYLE_ID;
  style.textContent = [
    ...Object.entries(arabicFamilies).map(([family, face]) => rule(family, face)),
    ...Object.entries(latinFamilies).map(([family, face]) => rule(family, face)),
    // Names of people stay in Arabic in the English interface, so these families need Arabic letters too.
    ...Object.keys(latinFamilies).map((family) => rule(family, arabicFor(family), ARABIC_LETTERS)),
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

function arabicFor(latinFamily: string) {
  if (/light$/i.test(latinFamily)) return arabicFamilies['alfont_com_IBMPlexArabic-Light'];
  if (/bold$/i.test(latinFamily)) return arabicFamilies['alfont_com_IBMPlexArabic-Bold'];
  if (/medium$/i.test(latinFamily)) return arabicFamilies['alfont_com_IBMPlexArabic-Medium'];
  return arabicFamilies['alfont_com_IBMPlexArabic-Regular'];
}

export async function ready() {
  if (typeof document === 'undefined' || !document.fonts) return;
  // Texts ask for their fonts when the browser lays them out. Reading a size makes it do that now.
  document.body.getBoundingClientRect();
  await Promise.race([document.fonts.ready, new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))]);
}

export const faceName = (family: string, _weight: string | number) => `${family}, system-ui, sans-serif`;

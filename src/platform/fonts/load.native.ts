import { Figtree_300Light } from '@expo-google-fonts/figtree/300Light';
import { Figtree_400Regular } from '@expo-google-fonts/figtree/400Regular';
import { Figtree_500Medium } from '@expo-google-fonts/figtree/500Medium';
import { Figtree_600SemiBold } from '@expo-google-fonts/figtree/600SemiBold';
import { Figtree_700Bold } from '@expo-google-fonts/figtree/700Bold';
import { Figtree_800ExtraBold } from '@expo-google-fonts/figtree/800ExtraBold';
import { IBMPlexSansArabic_300Light } from '@expo-google-fonts/ibm-plex-sans-arabic/300Light';
import { IBMPlexSansArabic_400Regular } from '@expo-google-fonts/ibm-plex-sans-arabic/400Regular';
import { IBMPlexSansArabic_500Medium } from '@expo-google-fonts/ibm-plex-sans-arabic/500Medium';
import { IBMPlexSansArabic_600SemiBold } from '@expo-google-fonts/ibm-plex-sans-arabic/600SemiBold';
import { IBMPlexSansArabic_700Bold } from '@expo-google-fonts/ibm-plex-sans-arabic/700Bold';
import { type FontSource, loadAsync } from 'expo-font';
import { Platform } from 'react-native';
import { type ArabicFace, arabicFamilies, type LatinFace, latinFamilies } from './families';

const isIos = Platform.OS === 'ios';

const arabic: Record<ArabicFace, FontSource> = {
  light: IBMPlexSansArabic_300Light,
  regular: IBMPlexSansArabic_400Regular,
  medium: IBMPlexSansArabic_500Medium,
  semibold: IBMPlexSansArabic_600SemiBold,
  bold: IBMPlexSansArabic_700Bold,
};

const latin: Record<LatinFace, FontSource> = {
  light: Figtree_300Light,
  regular: Figtree_400Regular,
  medium: Figtree_500Medium,
  semibold: Figtree_600SemiBold,
  bold: Figtree_700Bold,
  extraBold: Figtree_800ExtraBold,
};

const byWeight = (faces: typeof arabic) => ({
  100: faces.light,
  200: faces.light,
  300: faces.light,
  400: faces.regular,
  500: faces.medium,
  600: faces.semibold,
  700: faces.bold,
  800: faces.bold,
  900: faces.bold,
});

/** The families that iOS finds by weight. */
const weightedFamilies = {
  'IBM Plex Arabic': byWeight(arabic),
  'Airbnb Cereal App': byWeight(latin),
};

const weightedName = (family: string, weight: string | number) => `${family} ${weight}`;

const numbers: Record<string, string> = { normal: '400', bold: '700' };

function weightedFaces() {
  const faces: Record<string, FontSource> = {};
  for (const [family, weights] of Object.entries(weightedFamilies)) {
    faces[family] = weights[400];
    for (const [weight, face] of Object.entries(weights)) faces[weightedName(family, weight)] = face;
  }
  return faces;
}

function namedFaces() {
  const faces: Record<string, FontSource> = {};
  for (const [family, face] of Object.entries(arabicFamilies)) faces[family] = arabic[face];
  for (const [family, face] of Object.entries(latinFamilies)) faces[family] = latin[face];
  return faces;
}

export const load = () => loadAsync(isIos ? weightedFaces() : namedFaces());

/** The app package holds all fonts already. */
export const fetchCommon = (_language: 'ar' | 'en') => {};

export const ready = async () => {};

export const faceName = (family: string, weight: string | number) =>
  isIos && family in weightedFamilies ? weightedName(family, numbers[weight] ?? weight) : family;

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

const arabic = {
  light: IBMPlexSansArabic_300Light,
  regular: IBMPlexSansArabic_400Regular,
  medium: IBMPlexSansArabic_500Medium,
  semibold: IBMPlexSansArabic_600SemiBold,
  bold: IBMPlexSansArabic_700Bold,
};

const latin = {
  light: Figtree_300Light,
  regular: Figtree_400Regular,
  medium: Figtree_500Medium,
  semibold: Figtree_600SemiBold,
  bold: Figtree_700Bold,
  extraBold: Figtree_800ExtraBold,
};

/** The families that texts ask for on systems where each weight is a family of its own. */
export const arabicFamilies = {
  'alfont_com_IBMPlexArabic-Thin': arabic.light,
  'alfont_com_IBMPlexArabic-Light': arabic.light,
  'alfont_com_IBMPlexArabic-Regular': arabic.regular,
  'alfont_com_IBMPlexArabic-Medium': arabic.medium,
  'alfont_com_IBMPlexArabic-Semibold': arabic.semibold,
  'alfont_com_IBMPlexArabic-Bold': arabic.bold,
  IBMPlexArabic_light: arabic.light,
  IBMPlexArabic: arabic.regular,
  'IBMPlexArabic-Medium': arabic.medium,
  'IBMPlexArabic-Semibold': arabic.semibold,
  IBMPlexArabic_bold: arabic.bold,
};

export const latinFamilies = {
  AirbnbCerealLight: latin.light,
  AirbnbCerealBook: latin.regular,
  AirbnbCerealMedium: latin.medium,
  AirbnbCerealBold: latin.bold,
  AirbnbCerealExtraBold: latin.extraBold,
  'CircularStd-light': latin.light,
  CircularStd: latin.regular,
  'CircularStd-Medium': latin.medium,
  'CircularStd-Semibold': latin.semibold,
  'CircularStd-bold': latin.bold,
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
export const weightedFamilies = {
  'IBM Plex Arabic': byWeight(arabic),
  'Airbnb Cereal App': byWeight(latin),
};

export const weightedName = (family: string, weight: string | number) => `${family} ${weight}`;

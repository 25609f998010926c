export type ArabicFace = 'light' | 'regular' | 'medium' | 'semibold' | 'bold';
export type LatinFace = ArabicFace | 'extraBold';

/** The families that texts ask for on systems where each weight is a family of its own. */
export const arabicFamilies: Record<string, ArabicFace> = {
  'alfont_com_IBMPlexArabic-Thin': 'light',
  'alfont_com_IBMPlexArabic-Light': 'light',
  'alfont_com_IBMPlexArabic-Regular': 'regular',
  'alfont_com_IBMPlexArabic-Medium': 'medium',
  'alfont_com_IBMPlexArabic-Semibold': 'semibold',
  'alfont_com_IBMPlexArabic-Bold': 'bold',
  IBMPlexArabic_light: 'light',
  IBMPlexArabic: 'regular',
  'IBMPlexArabic-Medium': 'medium',
  'IBMPlexArabic-Semibold': 'semibold',
  IBMPlexArabic_bold: 'bold',
};

export const latinFamilies: Record<string, LatinFace> = {
  AirbnbCerealLight: 'light',
  AirbnbCerealBook: 'regular',
  AirbnbCerealMedium: 'medium',
  AirbnbCerealBold: 'bold',
  AirbnbCerealExtraBold: 'extraBold',
  'CircularStd-light': 'light',
  CircularStd: 'regular',
  'CircularStd-Medium': 'medium',
  'CircularStd-Semibold': 'semibold',
  'CircularStd-bold': 'bold',
};

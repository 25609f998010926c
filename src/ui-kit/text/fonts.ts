import { type TextStyle } from 'react-native';
import { IsIos } from '@/foundation/constants';
import { fontFamily } from '@/platform/fonts';

/**
 * Font families by weight. Android and browsers have a family for each weight. iOS has one for each script,
 * and takes the weight from the style.
 */
export const fonts_android_AR = {
  normal: 'alfont_com_IBMPlexArabic-Regular',
  bold: 'alfont_com_IBMPlexArabic-Bold',
  100: 'alfont_com_IBMPlexArabic-Thin',
  200: 'alfont_com_IBMPlexArabic-Thin',
  300: 'alfont_com_IBMPlexArabic-Light',
  400: 'alfont_com_IBMPlexArabic-Regular',
  500: 'alfont_com_IBMPlexArabic-Medium',
  600: 'alfont_com_IBMPlexArabic-Semibold',
  700: 'alfont_com_IBMPlexArabic-Bold',
  800: 'alfont_com_IBMPlexArabic-Bold',
  900: 'alfont_com_IBMPlexArabic-Bold',
} as const;

type FontTable = Record<keyof typeof fonts_android_AR, string>;
export type FontWeightKey = keyof FontTable | `${Exclude<keyof FontTable, string>}`;

export const fonts_android_EN: FontTable = {
  normal: 'AirbnbCerealBook',
  bold: 'AirbnbCerealBold',
  100: 'AirbnbCerealLight',
  200: 'AirbnbCerealLight',
  300: 'AirbnbCerealLight',
  400: 'AirbnbCerealBook',
  500: 'AirbnbCerealMedium',
  600: 'AirbnbCerealMedium',
  700: 'AirbnbCerealBold',
  800: 'AirbnbCerealBold',
  900: 'AirbnbCerealExtraBold',
};

const everyWeight = (family: string): FontTable => ({
  normal: family,
  bold: family,
  100: family,
  200: family,
  300: family,
  400: family,
  500: family,
  600: family,
  700: family,
  800: family,
  900: family,
});

export const fonts_ios_AR = everyWeight('IBM Plex Arabic');
export const fonts_ios_EN = everyWeight('Airbnb Cereal App');

/** The font family and weight of a text. */
export function letters(isArabic: boolean, weight: NonNullable<TextStyle['fontWeight']>): TextStyle {
  const arabic = IsIos ? fonts_ios_AR : fonts_android_AR;
  const latin = IsIos ? fonts_ios_EN : fonts_android_EN;
  const family: string | undefined = (isArabic ? arabic : latin)[weight as keyof FontTable];
  return {
    fontFamily: family && fontFamily(family, weight),
    // If each weight is a family of its own, another `fontWeight` would make the letters even thicker.
    fontWeight: IsIos ? weight : 'normal',
  };
}

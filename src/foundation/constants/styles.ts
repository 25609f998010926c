import { type TextStyle, type ViewStyle } from 'react-native';
import { strings } from '@/foundation/strings';
import { isIos } from '@/platform/device';

/** @deprecated Nothing uses it; take `AppText`. */
export const Fonts = { light: 'light', bold: 'bold', normal: 'normal' } as const;

type FontWeightName = 'light' | 'regular' | 'medium' | 'semibold' | 'bold';

const faces: Record<FontWeightName, { weight: TextStyle['fontWeight']; ar: string; en: string }> = {
  light: { weight: '300', ar: 'IBMPlexArabic_light', en: 'CircularStd-light' },
  regular: { weight: '400', ar: 'IBMPlexArabic', en: 'CircularStd' },
  medium: { weight: '500', ar: 'IBMPlexArabic-Medium', en: 'CircularStd-Medium' },
  semibold: { weight: '600', ar: 'IBMPlexArabic-Semibold', en: 'CircularStd-Semibold' },
  bold: { weight: '700', ar: 'IBMPlexArabic_bold', en: 'CircularStd-bold' },
};

/** iOS picks the face of a family by its weight; elsewhere each weight is a family of its own. */
export function getFontStyle(weight?: string): TextStyle {
  const face = Object.hasOwn(faces, weight ?? '') ? faces[weight as FontWeightName] : faces.regular;
  return isIos ? { fontWeight: face.weight } : { fontFamily: face[strings.getLanguage()] };
}

const turned =
  (transform: ViewStyle['transform']) =>
  (isTurned: boolean): ViewStyle =>
    isTurned ? { transform } : {};

export const invertedStyle = turned([{ scaleX: -1 }, { scaleY: -1 }]);
export const invertedHorizontalStyle = turned([{ scaleX: -1 }]);
/** For arrows and chevrons, with the right-to-left flag. */
export const rotationStyle = turned([{ rotateY: '180deg' }]);

/** @deprecated Nothing uses it; take `lift`. */
export const shadowStyle: ViewStyle = {
  shadowColor: '#000',
  shadowOffset: { width: 0, height: 0 },
  shadowOpacity: 0.1,
  shadowRadius: 3.84,
  elevation: 2,
};

import { type FontSource, loadAsync } from 'expo-font';
import { Platform } from 'react-native';
import { arabicFamilies, latinFamilies, weightedFamilies, weightedName } from './faces';

const isIos = Platform.OS === 'ios';

const numbers: Record<string, string> = { normal: '400', bold: '700' };

function weightedFaces() {
  const faces: Record<string, FontSource> = {};
  for (const [family, weights] of Object.entries(weightedFamilies)) {
    faces[family] = weights[400];
    for (const [weight, face] of Object.entries(weights)) faces[weightedName(family, weight)] = face;
  }
  return faces;
}

export const load = () => loadAsync(isIos ? weightedFaces() : { ...arabicFamilies, ...latinFamilies });

/** The app package holds all fonts already. */
export const fetchCommon = (_language: 'ar' | 'en') => {};

export const ready = async () => {};

export const faceName = (family: string, weight: string | number) =>
  isIos && family in weightedFamilies ? weightedName(family, numbers[weight] ?? weight) : family;

import { StyleSheet, type KeyboardTypeOptions, type StyleProp, type TextStyle } from 'react-native';
import { IsIos } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { fontSize } from '@/foundation/sizing';
import { fontFamily } from '@/platform/fonts';
import {
  fonts_android_AR,
  fonts_android_EN,
  fonts_ios_AR,
  fonts_ios_EN,
  type FontTable,
} from '@/ui-kit/text/fonts';
import { isNumeric } from './typed-digits';

interface Typed {
  value?: string;
  keyboardType?: KeyboardTypeOptions;
}

/** Which way the letters run. The side they stand on follows the language of the app. */
function direction({ value, keyboardType }: Typed, rtl: boolean) {
  // Numbers and addresses run from left to right in Arabic too; a plus sign would end up behind the number.
  if (isNumeric(keyboardType) || keyboardType === 'email-address' || keyboardType === 'url') return 'ltr';
  if (value) return 'auto';
  return rtl ? 'rtl' : 'ltr';
}

/** The letters of a text field: its box names their weight, the language their font and side. */
export function useFieldLook(boxStyle: StyleProp<TextStyle>, typed: Typed) {
  const rtl = useRtl();
  const weight = StyleSheet.flatten(boxStyle)?.fontWeight ?? 'normal';
  const arabic = IsIos ? fonts_ios_AR : fonts_android_AR;
  const latin = IsIos ? fonts_ios_EN : fonts_android_EN;
  const family: string | undefined = (rtl ? arabic : latin)[weight as keyof FontTable];
  const style: TextStyle = {
    textAlign: rtl ? 'right' : 'left',
    fontSize: fontSize(17),
    fontFamily: family && fontFamily(family, weight),
    // Where each weight is a family of its own, a weight beside it would thicken the letters a second time.
    fontWeight: IsIos ? weight : 'normal',
  };
  return { style, dir: direction(typed, rtl) };
}

import { StyleSheet, type KeyboardTypeOptions, type StyleProp, type TextStyle } from 'react-native';
import { useRtl } from '@/foundation/language';
import { fontSize } from '@/foundation/sizing';
import { letters } from '@/ui-kit/text/fonts';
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
  const style: TextStyle = {
    textAlign: rtl ? 'right' : 'left',
    fontSize: fontSize(17),
    ...letters(rtl, weight),
  };
  return { style, dir: direction(typed, rtl) };
}

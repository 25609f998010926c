import { StyleSheet, type KeyboardTypeOptions, type StyleProp, type TextStyle } from 'react-native';
import { useRtl } from '@/foundation/language';
import { fontSize } from '@/foundation/sizing';
import { letters } from '@/ui-kit/text/fonts';
import { isNumeric } from './typed-digits';

interface Typed {
  value?: string;
  keyboardType?: KeyboardTypeOptions;
}

/** The direction of the letters. Their side follows the app's language. */
function direction({ value, keyboardType }: Typed, rtl: boolean) {
  // Numbers and addresses run from left to right in Arabic too, or a plus sign would stand behind the number.
  if (isNumeric(keyboardType) || keyboardType === 'email-address' || keyboardType === 'url') return 'ltr';
  if (value) return 'auto';
  return rtl ? 'rtl' : 'ltr';
}

/** The text style of a field. The weight comes from the box, the font and the side from the language. */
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

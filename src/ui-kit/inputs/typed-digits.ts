import { type KeyboardTypeOptions } from 'react-native';
import { convertArNumbersToEn } from '@/foundation/text';

const numeric: (KeyboardTypeOptions | undefined)[] = ['decimal-pad', 'number-pad', 'phone-pad', 'numeric'];
const persian = /[۰-۹]/g;

export const isNumeric = (keyboardType?: KeyboardTypeOptions) => numeric.includes(keyboardType);

/**
 * Turns the digits of Arabic keyboards into ASCII digits where numbers are typed. Some of these keyboards
 * have the Persian digits, and a decimal sign of their own.
 */
export function typedText(text: string, keyboardType?: KeyboardTypeOptions) {
  if (!isNumeric(keyboardType)) return text;
  const western = text.replace(persian, (digit) => String(digit.charCodeAt(0) & 15)).replaceAll('٫', '.');
  return convertArNumbersToEn(western);
}

import { type KeyboardTypeOptions } from 'react-native';
import { convertArNumbersToEn } from '@/foundation/text';

const numeric: (KeyboardTypeOptions | undefined)[] = ['decimal-pad', 'number-pad', 'phone-pad', 'numeric'];
const persian = /[۰-۹]/g;

export const isNumeric = (keyboardType?: KeyboardTypeOptions) => numeric.includes(keyboardType);

/**
 * Where numbers are typed, the digits of Arabic keyboards arrive as ASCII digits. Some of these keyboards hold the
 * Persian forms, and their decimal key types a sign of its own.
 */
export function typedText(text: string, keyboardType?: KeyboardTypeOptions) {
  if (!isNumeric(keyboardType)) return text;
  const western = text.replace(persian, (digit) => String(digit.charCodeAt(0) & 15)).replaceAll('٫', '.');
  return convertArNumbersToEn(western);
}

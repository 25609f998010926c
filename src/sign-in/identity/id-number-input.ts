import { fixNumbers } from '@/foundation/constants';
import { ID_LENGTH } from './checks';

/**
 * What a field for an identity number does with an edit: the digits that it holds from now on, "full" when there is
 * no room for more, or "wrong" when no such number begins like this. The last two leave the field as it was.
 */
export function editIdNumber(
  text: string,
  firstDigits: string | undefined,
): { digits: string } | 'full' | 'wrong' {
  const digits = fixNumbers(text);
  if (text && !text.trim()) return 'full';
  if (!text || !firstDigits) return { digits };
  if (digits.length > ID_LENGTH) return 'full';
  return digits && firstDigits.includes(digits.charAt(0)) ? { digits } : 'wrong';
}

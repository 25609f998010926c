import { strings } from '@/foundation/strings';

const SAUDI_ARABIA = '966';

/** The number as it is kept, without the zero that people put before it at home, and what is wrong with it. */
export function checkMobile(entered: string, callingCode: string) {
  const isSaudi = callingCode === SAUDI_ARABIA;
  const mobile = isSaudi && entered.length === 10 && entered.startsWith('0') ? entered.slice(1) : entered;
  if (!mobile) return { mobile, error: strings.guardianNumberRequired };
  const isPossible = isSaudi ? /^5\d{8}$/.test(mobile) : /^\d+$/.test(mobile);
  return { mobile, error: isPossible ? '' : strings.WrongNUmberEnterValidOne2 };
}

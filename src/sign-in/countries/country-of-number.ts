import { KSA_CODE } from '@/foundation/here';
import { type LanguageCode } from '@/foundation/strings';
import { type Country } from './country';

/** The country whose numbers begin with these digits, if the service accepts its numbers. */
export async function countryOfNumber(
  digits: string,
  allowedCodes: string[],
  language: LanguageCode,
): Promise<Country | undefined> {
  // The table is large, so it is only loaded when it is needed.
  const { Nationalties } = await import('./nationalties');
  const allowed = allowedCodes.length ? allowedCodes : [KSA_CODE];
  const [country] = Nationalties.map(({ alpha_2_code, dial_code, names }) => ({
    cca2: alpha_2_code,
    callingCode: [dial_code.slice(1)] as [string],
    name: names[language],
  }))
    .filter(({ callingCode: [code] }) => allowed.includes(code) && digits.startsWith(code))
    // Countries with the same code stay in the table's order.
    .sort((a, b) => b.callingCode[0].length - a.callingCode[0].length);
  return country;
}

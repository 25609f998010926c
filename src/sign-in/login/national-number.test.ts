import { type Country } from '@/sign-in/countries/country';
import { internationalNumber, isPossibleNumber, nationalNumber, readPhoneField } from './national-number';

const country = (cca2: string, code: string): Country => ({ cca2, callingCode: [code], name: '' });

test.each([
  ['SA', '966', '0512345678', '512345678'],
  ['SA', '966', '٠٥١٢٣٤٥٦٧٨', '512345678'],
  ['SA', '966', '+966 51 234 5678', '512345678'],
  ['SA', '966', '00966512345678', '512345678'],
  ['SA', '966', '\u202a+966 51 234 5678\u202c', '512345678'],
  ['SA', '966', '966512345678', '512345678'],
  ['AE', '971', '050 123 4567', '501234567'],
  ['EG', '20', '01012345678', '01012345678'],
  ['EG', '20', '+٢٠ ١٠ ١٢٣٤ ٥٦٧٨', '1012345678'],
])('a number of %s typed as +%s %s is sent as %s', (cca2, code, typed, sent) => {
  expect(nationalNumber(readPhoneField(typed, code), country(cca2, code))).toBe(sent);
});

test.each([
  ['SA', '966', '512345678', true],
  ['SA', '966', '5123456789', false],
  ['EG', '20', '01012345678', true],
  ['EG', '20', '0101234567', false],
  // The format of these isn't checked at all.
  ['BH', '973', '1', true],
  ['OM', '968', '1', true],
  // For these the validator has no format, or an old one.
  ['SN', '221', '701234567', true],
  ['SN', '221', '12345', false],
  ['SN', '221', '123456789012345', false],
  ['BJ', '229', '0195123456', true],
  ['BF', '226', '05123456', true],
])('in %s, +%s %s may be a number: %s', (cca2, code, national, isPossible) => {
  expect(isPossibleNumber(national, country(cca2, code))).toBe(isPossible);
});

test.each([
  ['01012345678', '20', '+20 1012345678'],
  ['512345678', '966', '+966 512345678'],
  ['0701234567', '225', '+225 0701234567'],
])('%s behind +%s is shown in the form that one dials', (national, code, shown) => {
  expect(
    internationalNumber(national, code)
      .replace(/[\u2066\u2069]/g, '')
      .replace('\u00a0', ' '),
  ).toBe(shown);
});

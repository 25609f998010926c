import { readPicked } from './picked-number';

const saudiArabia = { cca2: 'SA', callingCode: ['966'], name: 'Saudi Arabia' };
const oman = { cca2: 'OM', callingCode: ['968'], name: 'Oman' };
const canada = { cca2: 'CA', callingCode: ['1'], name: 'Canada' };
const allowed = ['966', '971', '968', '20', '44', '1'];

test.each([
  // A number with a calling code brings its own country.
  ['+966 55 123 4567', oman, '551234567', 'SA'],
  ['00966-50-765-4321', oman, '507654321', 'SA'],
  ['٠٠٩٦٦ ٥٥١٢٣٤٥٦٧', oman, '551234567', 'SA'],
  ['966551234567', oman, '551234567', 'SA'],
  ['\u202a+971 50 123 4567', saudiArabia, '501234567', 'AE'],
  ['+968 9123 4567', saudiArabia, '91234567', 'OM'],
  ['+44 (0)7911 123456', saudiArabia, '7911123456', 'GB'],
  ['+1 (212) 555-0142', saudiArabia, '2125550142', 'US'],
  // The chosen country stays if it has the same code, or if the number has none.
  ['+966 55 123 4567', saudiArabia, '551234567', undefined],
  ['+1 (212) 555-0142', canada, '2125550142', undefined],
  ['055-987-6543', saudiArabia, '0559876543', undefined],
  ['20123456', oman, '20123456', undefined],
  // These would be valid Saudi numbers if their beginning were cut off.
  ['+45 20 12 34 56', saudiArabia, '', undefined],
  ['+65 8123 4567', saudiArabia, '', undefined],
])('%s is read as a number of its own country', async (number, chosen, mobileNumber, country) => {
  const picked = await readPicked(number, chosen, allowed, 'en');
  expect([picked.mobileNumber, picked.country?.cca2]).toEqual([mobileNumber, country]);
});

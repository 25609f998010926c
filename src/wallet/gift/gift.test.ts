import { strings } from '@/foundation/strings';
import { readGiftReply } from './use-gift-payment';
import { checkReceiver } from './receiver';

const saudiArabia = { cca2: 'SA', callingCode: ['966'], name: '' };
const emirates = { cca2: 'AE', callingCode: ['971'], name: '' };
const oman = { cca2: 'OM', callingCode: ['968'], name: '' };
const patient = { mobile: '501234567', countryCode: '971' };

test.each([
  ['0551234567', saudiArabia, '551234567', ''],
  ['91234567', oman, '91234567', ''],
  // With another country the same digits are somebody else's number.
  ['0501234567', emirates, '501234567', 'giftErrorMessage3'],
  ['501234567', saudiArabia, '501234567', ''],
  ['', saudiArabia, '', 'friendNumberRequired'],
  ['112345678', saudiArabia, '112345678', 'WrongNUmberEnterValidOne'],
] as const)('a gift to %j', (typed, country, mobileNumber, error) => {
  expect(checkReceiver(typed, country, patient)).toEqual({ mobileNumber, error: error && strings[error] });
});

test.each([
  [{}, 'paid'],
  [{ message: 'Your gift has arrived' }, 'paid'],
  ['Your gift has arrived', 'paid'],
  [{ link: 'https://bank.example', paymentId: 'p' }, 'page'],
  [{ paymentId: 'p' }, 'waiting'],
  ['Insufficient funds', 'refused'],
  // These don't come from our server.
  ['<html>', 'unclear'],
  [{ paymentId: '../users' }, 'unclear'],
])('the reply %j means: %s', (reply, state) => {
  expect(readGiftReply(reply).state).toBe(state);
});

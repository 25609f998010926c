import { KSA_CODE } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { type Country, isPossibleNumber, nationalNumber } from '@/sign-in';

/** Who gets a gift, and how much. */
export type ReceiverData = {
  /** The number as the server knows it, without the calling code. */
  mobileNumber: string;
  /** Digits only. */
  countryCode: string;
  amount: string;
};

type Patient = { mobile?: string; countryCode?: string };

/** The number as the server knows it, and what is wrong with it. */
export function checkReceiver(typed: string, country: Country, patient: Patient = {}) {
  const [code = ''] = country.callingCode;
  const mobileNumber = nationalNumber(typed, country);
  const isOwn =
    patient.countryCode === code && nationalNumber(patient.mobile ?? '', country) === mobileNumber;
  const error = !mobileNumber
    ? strings.friendNumberRequired
    : !isPossibleNumber(mobileNumber, country)
      ? strings.WrongNUmberEnterValidOne
      : isOwn
        ? strings.giftErrorMessage3
        : code === KSA_CODE && !/^5\d{8}$/.test(mobileNumber)
          ? strings.WrongNUmberEnterValidOne2
          : '';
  return { mobileNumber, error };
}

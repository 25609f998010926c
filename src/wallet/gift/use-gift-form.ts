import { useState } from 'react';
import { usePatient } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { type Country } from '@/sign-in';
import { type PickedNumber } from '../contacts/picked-number';
import { checkReceiver, type ReceiverData, saudiArabia } from './receiver';

/** What the patient has entered for a gift. The host holds it: the pages come and go. */
export function useGiftForm() {
  const patient = usePatient();
  const [chosenCountry, setChosenCountry] = useState<Country>(saudiArabia);
  /** Of a number from the contacts, and of no other: the next friend's would belong to a stranger there. */
  const [ownCountry, setOwnCountry] = useState<Country>();
  const country = ownCountry ?? chosenCountry;
  const [mobileNumber, setMobileNumber] = useState('');
  const [error, setError] = useState('');
  const [amount, setAmount] = useState('');
  const [hideName, setHideName] = useState(false);
  const receiverData: ReceiverData = { mobileNumber, countryCode: country.callingCode[0] ?? '', amount };
  return {
    country,
    /** The one that the patient has chosen, whatever the contacts brought. */
    chosenCountry,
    setCountry(chosen: Country) {
      setChosenCountry(chosen);
      setOwnCountry(undefined);
      setError('');
    },
    setPicked(picked: PickedNumber) {
      setOwnCountry(picked.country);
      setMobileNumber(picked.mobileNumber);
      setError(picked.mobileNumber ? '' : strings.WrongNUmberEnterValidOne);
    },
    mobileNumber,
    setMobileNumber(typed: string) {
      setMobileNumber(typed);
      if (!typed) setOwnCountry(undefined);
    },
    error,
    setError,
    amount,
    setAmount,
    hideName,
    setHideName,
    receiverData,
    /** A gift can arrive late, when the patient has begun another one. */
    holds: (sent: ReceiverData) =>
      sent.mobileNumber === mobileNumber &&
      sent.countryCode === receiverData.countryCode &&
      sent.amount === amount,
    empty() {
      setMobileNumber('');
      setOwnCountry(undefined);
      setAmount('');
      setError('');
    },
    /** Whether the gift can go to this number. If not, the page says why. */
    acceptsReceiver() {
      const checked = checkReceiver(mobileNumber, country, patient);
      setMobileNumber(checked.mobileNumber);
      setError(checked.error);
      return !checked.error;
    },
  };
}

export type GiftForm = ReturnType<typeof useGiftForm>;

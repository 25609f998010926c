import { useState } from 'react';
import { useAppSelector } from '@/foundation/store';
import { type Country } from '@/sign-in';
import { checkReceiver, type ReceiverData, saudiArabia } from './receiver';

/** What the patient has entered for a gift. The host holds it: the pages come and go. */
export function useGiftForm() {
  const patient = useAppSelector(({ auth }) => auth.user?.user);
  const [country, setCountry] = useState<Country>(saudiArabia);
  const [mobileNumber, setMobileNumber] = useState('');
  const [error, setError] = useState('');
  const [amount, setAmount] = useState('');
  const [hideName, setHideName] = useState(false);
  const receiverData: ReceiverData = { mobileNumber, countryCode: country.callingCode[0] ?? '', amount };
  return {
    country,
    setCountry(chosen: Country) {
      setCountry(chosen);
      setError('');
    },
    mobileNumber,
    setMobileNumber,
    error,
    setError,
    amount,
    setAmount,
    hideName,
    setHideName,
    receiverData,
    empty() {
      setMobileNumber('');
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

import { useState } from 'react';
import { usePatient } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { type Country, saudiArabia } from '@/sign-in';
import { type PickedNumber } from '../contacts/picked-number';
import { checkReceiver, type ReceiverData } from './receiver';

/** The number of digits that both numbers begin with. */
function sameStart(one: string, other: string) {
  let count = 0;
  while (count < one.length && one[count] === other[count]) count += 1;
  return count;
}

const backwards = (number: string) => [...number].toReversed().join('');

/** Whether this is still the picked number with some digits corrected, and not another one. */
function isStill(picked: string, number: string) {
  if (picked.startsWith(number)) return true;
  const kept = sameStart(picked, number) + sameStart(backwards(picked), backwards(number));
  return kept * 2 > picked.length;
}

/** Whether several digits came at once, which nobody types. */
function isPasted(before: string, after: string) {
  const start = sameStart(before, after);
  const end = sameStart(backwards(before.slice(start)), backwards(after.slice(start)));
  return after.length - start - end > 1;
}

/** What the patient has entered for a gift. The host holds it, since the pages come and go. */
export function useGiftForm() {
  const patient = usePatient();
  const [chosenCountry, setChosenCountry] = useState<Country>(saudiArabia);
  const [mobileNumber, setMobileNumber] = useState('');
  /** A number that came with its country. That holds only for it, or the next gift could go to a stranger. */
  const [picked, setPicked] = useState<PickedNumber>();
  const ownCountry = picked && isStill(picked.mobileNumber, mobileNumber) ? picked.country : undefined;
  const country = ownCountry ?? chosenCountry;
  const [error, setError] = useState('');
  const [amount, setAmount] = useState('');
  const [hideName, setHideName] = useState(false);
  const receiverData: ReceiverData = { mobileNumber, countryCode: country.callingCode[0] ?? '', amount };
  return {
    country,
    /** The country that the patient has chosen, whatever the contacts have brought. */
    chosenCountry,
    setCountry(chosen: Country) {
      setChosenCountry(chosen);
      setPicked(undefined);
      setError('');
    },
    setPicked(next: PickedNumber) {
      setPicked(next);
      setMobileNumber(next.mobileNumber);
      setError(next.mobileNumber ? '' : strings.WrongNUmberEnterValidOne);
    },
    mobileNumber,
    /** `hadCode`: it came with the calling code of the country that the page shows. */
    setMobileNumber(typed: string, hadCode = false) {
      setMobileNumber(typed);
      if (hadCode) setPicked({ mobileNumber: typed, country });
      else if (!typed || isPasted(mobileNumber, typed)) setPicked(undefined);
    },
    error,
    setError,
    amount,
    setAmount,
    hideName,
    setHideName,
    receiverData,
    /** Whether the form still has this gift. One can arrive late, when the patient has begun another. */
    holds: (sent: ReceiverData) =>
      sent.mobileNumber === mobileNumber &&
      sent.countryCode === receiverData.countryCode &&
      sent.amount === amount,
    empty() {
      setMobileNumber('');
      setPicked(undefined);
      setAmount('');
      setError('');
    },
    /** Whether the gift can go to this number. If not, the page shows why. */
    acceptsReceiver() {
      const checked = checkReceiver(mobileNumber, country, patient);
      setMobileNumber(checked.mobileNumber);
      setError(checked.error);
      return !checked.error;
    },
  };
}

export type GiftForm = ReturnType<typeof useGiftForm>;

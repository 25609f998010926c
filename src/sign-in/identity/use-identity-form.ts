/*
 * Holds the entries of the identity check for the components that draw it. Choosing a kind of
 * person goes through a setter that also clears the rest, as a name or number entered for one kind
 * may not suit another.
 */
import { useState } from 'react';
import { FIRST_BIRTH_DATE } from './birth-date-parts';
import { type VerificationMode } from './checks';

/** What the patient enters. It starts empty for each kind of person. */
export function useIdentityForm() {
  const [isVerificationMode, setMode] = useState<VerificationMode>('isSaudi');
  const [fullName, setFullName] = useState('');
  const [idNumber, setIdNumber] = useState('');
  const [birthDate, setBirthDate] = useState(FIRST_BIRTH_DATE);
  // Needed beside the date, which has a value from the start.
  const [birthDateChanged, setBirthDateChanged] = useState(false);

  // Leaves the kind of person as it is.
  const clear = () => {
    setFullName('');
    setIdNumber('');
    setBirthDate(FIRST_BIRTH_DATE);
    setBirthDateChanged(false);
  };
  const setVerificationMode = (mode: VerificationMode) => {
    setMode(mode);
    clear();
  };
  return {
    isVerificationMode,
    setVerificationMode,
    fullName,
    setFullName,
    idNumber,
    setIdNumber,
    birthDate,
    setBirthDate,
    birthDateChanged,
    setBirthDateChanged,
    clear,
  };
}

export type IdentityForm = ReturnType<typeof useIdentityForm>;

/*
 * Passes each edit of the ID number through `editIdNumber` before the caller gets it. The caller
 * keeps the number, this field keeps the message about a wrong one.
 */
import { useState } from 'react';
import { strings } from '@/foundation/strings';
import { editIdNumber } from '@/sign-in/identity/id-number-input';
import { IdentityField } from '@/sign-in/identity/IdentityField';

interface NumberFieldProps {
  idNumber: string;
  setIdNumber: (idNumber: string) => void;
}

/** Takes the number of a citizen or a resident, and says so when somebody starts another one. */
export function NumberField({ idNumber, setIdNumber }: NumberFieldProps) {
  const [inputError, setInputError] = useState('');
  const edit = (text: string) => {
    const edited = editIdNumber(text, '12');
    // Leaves the number and the message as they were.
    if (edited === 'full') return;
    // A wrong edit shows the message and keeps the old number; an accepted one removes the message
    // and stores its digits.
    setInputError(edited === 'wrong' ? strings.idNumberMessageV2 : '');
    if (edited !== 'wrong') setIdNumber(edited.digits);
  };
  return (
    <IdentityField
      label={strings.nationalIdentity}
      placeholder={strings.enterIdNumber}
      focusedPlaceholder={strings.example}
      keyboardType="number-pad"
      value={idNumber}
      onChangeText={edit}
      error={inputError}
    />
  );
}

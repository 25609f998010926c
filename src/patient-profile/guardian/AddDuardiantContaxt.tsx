import { useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';
import { vibrate } from '@/foundation/constants';
import { strings } from '@/foundation/strings';
import { type Country, OtherNumberField, useFocusWhenActive } from '@/sign-in';
import { useFieldInSight } from '@/ui-kit/sheets/use-field-in-sight';
import { checkMobile } from './check-mobile';
import { GuardianPage } from './GuardianPage';

interface AddDuardiantContaxtProps {
  isActive: boolean;
  next: (guardianMobile: string, countryCode: string) => void;
  isLoading: boolean;
  barIndex: number;
}

const saudiArabia = (): Country => ({ cca2: 'SA', callingCode: ['966'], name: strings.signInSaudiArabia });

/** Where the guardian can be reached. */
export function AddDuardiantContaxt({ isActive, next, isLoading, barIndex }: AddDuardiantContaxtProps) {
  const [country, setCountry] = useState(saudiArabia);
  const [number, setNumber] = useState('');
  const [error, setError] = useState('');
  const field = useRef<TextInput>(null);
  useFocusWhenActive(field, isActive);

  const [callingCode = ''] = country.callingCode;
  const goOn = () => {
    // The keyboard's own key comes here too.
    if (isLoading) return;
    vibrate();
    const checked = checkMobile(number, callingCode);
    setNumber(checked.mobile);
    setError(checked.error);
    if (!checked.error) next(checked.mobile, callingCode);
  };
  return (
    <GuardianPage
      title={strings.communicationsWithGuardian}
      barIndex={barIndex}
      isLoading={isLoading}
      onNext={goOn}
      sight={useFieldInSight()}
    >
      <View>
        <OtherNumberField
          ref={field}
          country={country}
          onCountry={setCountry}
          placeholder={strings.mobileNumber}
          number={number}
          onNumber={setNumber}
          error={error}
          onError={setError}
          onSubmit={goOn}
        />
      </View>
    </GuardianPage>
  );
}

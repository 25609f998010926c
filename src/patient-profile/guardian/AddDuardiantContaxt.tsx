import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { vibrate } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type Country, CountryRow, ErrorLine, readPhoneField, useFocusWhenActive } from '@/sign-in';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { useFieldInSight } from '@/ui-kit/sheets/use-field-in-sight';
import { AppText } from '@/ui-kit/text/AppText';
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
  const rtl = useRtl();
  const colors = useColors();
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
  const code = (
    <AppText look="body" variant="GrayBase">
      {`\u2066(+${callingCode})\u2069`}
    </AppText>
  );
  return (
    <GuardianPage
      title={strings.communicationsWithGuardian}
      barIndex={barIndex}
      isLoading={isLoading}
      onNext={goOn}
      sight={useFieldInSight()}
    >
      <View>
        <View style={styles.card}>
          <CountryRow country={country} onCountry={setCountry} hidesCode />
          <AppInput
            ref={field}
            placeholder={strings.mobileNumber}
            value={number}
            onChangeText={(text) => setNumber(readPhoneField(text, callingCode))}
            onFocus={() => setError('')}
            onSubmitEditing={goOn}
            keyboardType="phone-pad"
            // The number that a browser knows is the patient's own.
            autoComplete="off"
            aria-invalid={Boolean(error)}
            {...(rtl ? { rightItem: code, rightItemSpace: 8 } : { leftItem: code, leftItemSpace: 8 })}
            containerStyle={styles.block}
            style={[styles.box, error ? { borderColor: colors.RedBase } : null]}
          />
        </View>
        {error ? <ErrorLine message={error} /> : null}
      </View>
    </GuardianPage>
  );
}

const styles = StyleSheet.create({
  card: { gap: 1 },
  block: { marginBottom: 0 },
  box: {
    height: tall.button,
    marginTop: 0,
    paddingVertical: 0,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
  },
});

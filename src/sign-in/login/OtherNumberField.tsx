import { type Ref } from 'react';
import { type StyleProp, type TextInput, type TextStyle, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { useColors } from '@/foundation/theme';
import { type Country } from '@/sign-in/countries/country';
import { ErrorLine } from '@/sign-in/pager/ErrorLine';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { AppText } from '@/ui-kit/text/AppText';
import { belowCountry, CountryRow } from './CountryRow';
import { readPhoneField } from './national-number';

interface OtherNumberFieldProps {
  country: Country;
  onCountry: (country: Country) => void;
  placeholder: string;
  number: string;
  onNumber: (digits: string) => void;
  /** Shown below the number. It disappears when the patient comes back to the field. */
  error: string;
  onError: (error: string) => void;
  onSubmit: () => void;
  style?: StyleProp<TextStyle>;
  ref?: Ref<TextInput>;
}

/** The mobile number of another person, joined below its country. */
export function OtherNumberField({ country, number, error, ...props }: OtherNumberFieldProps) {
  const rtl = useRtl();
  const colors = useColors();
  const [callingCode = ''] = country.callingCode;
  const code = (
    <AppText look="body" variant="GrayBase">
      {`\u2066(+${callingCode})\u2069`}
    </AppText>
  );
  return (
    <>
      <View style={belowCountry.card}>
        <CountryRow country={country} onCountry={props.onCountry} hidesCode />
        <AppInput
          ref={props.ref}
          placeholder={props.placeholder}
          value={number}
          onChangeText={(text) => props.onNumber(readPhoneField(text, callingCode))}
          onFocus={() => props.onError('')}
          onSubmitEditing={props.onSubmit}
          keyboardType="phone-pad"
          // A browser would fill in the patient's own number.
          autoComplete="off"
          aria-invalid={Boolean(error)}
          // The code stands left of the number in both languages.
          {...(rtl ? { rightItem: code, rightItemSpace: 8 } : { leftItem: code, leftItemSpace: 8 })}
          containerStyle={belowCountry.block}
          style={[belowCountry.box, props.style, error ? { borderColor: colors.RedBase } : null]}
        />
      </View>
      {error ? <ErrorLine message={error} /> : null}
    </>
  );
}

import { type Ref } from 'react';
import { type StyleProp, type TextInput, type TextStyle, View } from 'react-native';
import { fixNumbers } from '@/foundation/constants';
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
  /** `hadCode`: the number was pasted with the calling code of the country above, so it belongs there. */
  onNumber: (digits: string, hadCode: boolean) => void;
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
  const read = (text: string) => {
    const digits = readPhoneField(text, callingCode);
    props.onNumber(digits, digits !== fixNumbers(text));
  };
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
          onChangeText={read}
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

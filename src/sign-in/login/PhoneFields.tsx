import { useRef } from 'react';
import { type TextInput, View } from 'react-native';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type Country } from '@/sign-in/countries/country';
import { useFocusWhenActive } from '@/sign-in/pager/use-focus-when-active';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { belowCountry, CountryRow } from './CountryRow';
import { readPhoneField } from './national-number';

interface PhoneFieldsProps {
  isActive: boolean;
  country: Country;
  onCountry: (country: Country) => void;
  phone: string;
  onPhone: (digits: string) => void;
  isWrong: boolean;
  onOpenCountries: () => void;
  onSubmit: () => void;
}

/** The country and, joined below it, the number. */
export function PhoneFields(props: PhoneFieldsProps) {
  const { isActive, country, onCountry, phone, onPhone, isWrong, onSubmit } = props;
  const colors = useColors();
  const field = useRef<TextInput>(null);
  useFocusWhenActive(field, isActive);
  return (
    <View style={belowCountry.card}>
      <CountryRow country={country} onCountry={onCountry} onOpen={props.onOpenCountries} />
      <AppInput
        ref={field}
        placeholder={strings.signInPhoneField}
        value={phone}
        onChangeText={(text) => onPhone(readPhoneField(text, country.callingCode[0] ?? ''))}
        keyboardType="phone-pad"
        autoComplete="tel"
        textContentType="telephoneNumber"
        blurOnSubmit={false}
        onSubmitEditing={onSubmit}
        aria-invalid={isWrong}
        containerStyle={belowCountry.block}
        style={[belowCountry.box, isWrong && { borderWidth: 1, borderColor: colors.redBackground }]}
      />
    </View>
  );
}

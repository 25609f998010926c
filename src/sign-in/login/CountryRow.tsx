import { StyleSheet } from 'react-native';
import { across, corner, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type Country } from '@/sign-in/countries/country';
import { CountryFlag } from '@/sign-in/countries/CountryFlag';
import { CountryPickerModal } from '@/sign-in/countries/CountryPicker';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { chevronDownIcon } from '@/ui-kit/icons/arrows';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface CountryRowProps {
  country: Country;
  onCountry: (country: Country) => void;
  onOpen?: () => void;
  /** Hides the calling code here, because it stands beside the number. */
  hidesCode?: boolean;
}

/** The country of the phone number. A press opens the list of all others. */
export function CountryRow({ country, onCountry, onOpen, hidesCode = false }: CountryRowProps) {
  const picker = useSheet();
  // Without this mark a plus sign would stand behind the digits in Arabic.
  const code = `\u200e+${country.callingCode[0]}`;
  const open = () => {
    picker.open();
    onOpen?.();
  };
  const choose = (chosen: Country) => {
    picker.close();
    onCountry(chosen);
  };
  return (
    <>
      <Touchable
        activeOpacity={0.6}
        aria-label={`${strings.country_Region}: ${country.name} ${code}`}
        onPress={open}
      >
        <Row alignItems="center" variant="greyBorder2" style={styles.row}>
          <CountryFlag cca2={country.cca2} />
          <AppText look="body" numberOfLines={1} style={styles.name}>
            {country.name}
          </AppText>
          {hidesCode ? null : (
            <AppText look="body" variant="fontGrey">
              {code}
            </AppText>
          )}
          <AppIcon icon={chevronDownIcon} size={16} />
        </Row>
      </Touchable>
      <CountryPickerModal show={picker.show} Setselectet={choose} onClosePanel={picker.onClose} />
    </>
  );
}

/** Styles for a field that is joined to the row above: both together, the field's frame, and its box. */
export const belowCountry = StyleSheet.create({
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

const styles = StyleSheet.create({
  row: {
    height: tall.button,
    paddingHorizontal: across.edge,
    gap: across.near,
    borderTopLeftRadius: corner.field,
    borderTopRightRadius: corner.field,
  },
  name: { flex: 1 },
});

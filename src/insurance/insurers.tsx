import { StyleSheet, View } from 'react-native';
import { envConfig } from '@/foundation/env-config';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

/** In the order of `insuranceCompanies`. The plates stand in for the insurers' logos. */
const insurers = [
  { plate: { ar: 'بوبا', en: 'Bupa' }, name: { ar: 'بوبا للتأمين الصحي', en: '' } },
  { plate: { ar: 'الراجحي', en: 'Al Rajhi' }, name: { ar: 'الراجحي للتأمين التعاوني', en: '' } },
  { plate: { ar: 'التعاونية', en: 'Tawuniya' }, name: { ar: 'التعاونية', en: 'Tawuniya' } },
];

const insurerOf = (companyName: string) =>
  insurers[(envConfig.insuranceCompanies as readonly string[]).indexOf(companyName)];

/** The server writes the names in English. One that the app doesn't know stands as it came. */
export const insurerName = (companyName: string) => localText(insurerOf(companyName)?.name) || companyName;

/** The mark of an insurer, or its empty place for one that the app doesn't know. */
export function InsurerMark({ companyName }: { companyName: string }) {
  const insurer = insurerOf(companyName);
  if (!insurer) return <View style={styles.mark} />;
  return (
    <VariantView aria-hidden variant="Gray02" style={styles.mark}>
      <AppText look="subject" variant="BlueBase" textAlign="center">
        {localText(insurer.plate)
          .replace(/^(ال|Al )/, '')
          .charAt(0)}
      </AppText>
    </VariantView>
  );
}

/** Whose policies can be linked. */
export const SupportedInsurers = () => (
  <Row role="list" aria-label={strings.supportedInsurers} style={styles.plates}>
    {[1, 0, 2].map((at) => (
      <VariantView key={at} role="listitem" borderVariant="Gray03" variant="WhiteBase" style={styles.plate}>
        <AppText look="text" strong textAlign="center">
          {localText(insurers[at]!.plate)}
        </AppText>
      </VariantView>
    ))}
  </Row>
);

const MARK = width(54);

const styles = StyleSheet.create({
  mark: {
    width: MARK,
    height: MARK,
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  plates: { gap: across.near },
  plate: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: down.near,
    borderWidth: 1,
    borderRadius: corner.box,
  },
});

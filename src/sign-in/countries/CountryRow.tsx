import { StyleSheet } from 'react-native';
import { useLang, useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { CountryFlag } from './CountryFlag';
import { type NationaltyRecord } from './nationalties';

interface CountryRowProps {
  country: NationaltyRecord;
  onPress: () => void;
}

export function CountryRow({ country, onPress }: CountryRowProps) {
  const language = useLang();
  const textAlign = useRtl() ? 'right' : 'left';
  const name = country.names[language];
  // A plus sign would end up behind the digits in Arabic.
  const code = `\u200e${country.dial_code}`;
  const letters = { size: 17, weight: '400', forcedArabic: true, allowFontScaling: true } as const;
  return (
    <Touchable activeOpacity={0.5} aria-label={`${name} ${code}`} onPress={onPress}>
      <Row alignItems="center" style={styles.row}>
        <CountryFlag cca2={country.alpha_2_code} />
        <AppText {...letters} textAlign={textAlign} style={styles.name}>
          {name}
        </AppText>
        <AppText {...letters} variant="fontGrey">
          {code}
        </AppText>
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: height(52), gap: across.near, paddingVertical: down.close },
  name: { flex: 1 },
});

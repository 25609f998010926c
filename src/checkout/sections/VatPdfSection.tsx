import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import { across, TOUCH } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

/** Opens the certificate by which the service collects VAT. */
export function VatPdfSection() {
  const navigation = useRootNavigation();
  return (
    <Touchable
      accessibilityRole="link"
      activeOpacity={0.7}
      onPress={() => navigation.navigate('vatPdfScreen')}
      style={styles.link}
    >
      <Row alignItems="center" style={styles.row}>
        <Image source={VAT_MARK} accessibilityLabel="" style={styles.mark} />
        <AppText look="note" variant="GrayBase" style={styles.text}>
          {strings.vatNote}
        </AppText>
      </Row>
    </Touchable>
  );
}

const VAT_MARK = require('@/assets/saudi-vat.png');

const styles = StyleSheet.create({
  link: { alignSelf: 'center', paddingHorizontal: across.near },
  row: { minHeight: TOUCH, gap: across.close },
  mark: { width: 24, height: 24 },
  text: { textDecorationLine: 'underline' },
});

import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface ConsultantFactsProps {
  /** Each with a tile of `./icons`. Those without a value are left out. */
  facts: { icon: string; title: string; value: string | undefined }[];
  /** Three to a line in place of two. */
  isWide?: boolean;
}

/** What there is to know of a consultant at a glance. */
export function ConsultantFacts({ facts, isWide = false }: ConsultantFactsProps) {
  const known = facts.filter(({ value }) => value);
  if (!known.length) return null;
  return (
    <Row style={styles.items}>
      {known.map(({ icon, title, value }) => (
        <Row key={title} style={[styles.item, isWide ? styles.third : styles.half]}>
          <SvgMarkup xml={icon} width={width(40)} height={width(40)} />
          <View style={styles.words}>
            <AppText look="note" variant="GrayBase">
              {title}
            </AppText>
            <AppText look="text" strong>
              {value}
            </AppText>
          </View>
        </Row>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  items: { flexWrap: 'wrap', rowGap: down.edge, marginHorizontal: -across.tight },
  item: { gap: across.close, paddingHorizontal: across.tight },
  half: { width: '50%' },
  third: { width: '33.3%' },
  words: { flex: 1 },
});

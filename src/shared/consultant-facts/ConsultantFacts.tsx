import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface ConsultantFactsProps {
  /** Each has an icon from `./icons`. Facts without a value are left out. */
  facts: { icon: string; title: string; value: string | undefined }[];
  /** Three in a line instead of two. */
  isWide?: boolean;
}

/** The most important facts about a consultant. */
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

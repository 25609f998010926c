/*
 * Draws placeholder cards in a wrapping row that is marked as busy for assistive technology, six
 * of them unless the caller asks for another number. Each card has a round face beside two lines
 * and a short bar, then three details, then one button, with thin dividers between these parts. It
 * loads nothing and keeps no state of its own, so whoever renders it decides when it goes away.
 */
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { useIsBigScreen, width } from '@/foundation/sizing';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

/**
 * Length and thickness go through the same `width` function: `bar(130, 18)` is `width(130)` by
 * `width(18)`, and `bar(90)` falls back to a thickness of `width(14)`.
 */
const bar = (length: number, thickness = 14) => (
  <AppShimmerPlaceholder width={width(length)} height={width(thickness)} style={styles.bar} />
);

/** The outlines of cards, drawn like the cards that take their place. */
export function MyAppointmentsLoading({ number = 6 }: { number?: number }) {
  const { isBigScreen } = useIsBigScreen();
  return (
    <Row aria-busy style={styles.cards}>
      {Array.from({ length: number }, (_, at) => (
        <View key={at} style={isBigScreen ? styles.half : styles.whole}>
          <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
            <Row style={styles.header}>
              <AppShimmerPlaceholder style={styles.face} />
              <View style={styles.lines}>
                <Row>{bar(130, 18)}</Row>
                <Row>{bar(90)}</Row>
              </View>
              {bar(64, 24)}
            </Row>
            <VariantView variant="Gray03" style={styles.divider} />
            <Row style={styles.details}>
              {[90, 70, 80].map((length) => (
                <Row key={length} style={styles.detail}>
                  {bar(length)}
                </Row>
              ))}
            </Row>
            <VariantView variant="Gray03" style={styles.divider} />
            <AppShimmerPlaceholder height={44} style={styles.button} />
          </VariantView>
        </View>
      ))}
    </Row>
  );
}

/**
 * Two `half` cards claim 40% each and grow into the rest, while a third would need 120% and so
 * wraps; six cards make three lines, and an odd last card grows to the full line. The details take
 * 50% each, so the third stands alone on a second line.
 */
const styles = StyleSheet.create({
  cards: { flexWrap: 'wrap', columnGap: across.edge, rowGap: down.edge },
  whole: { width: '100%' },
  half: { flexGrow: 1, flexBasis: '40%' },
  card: { borderWidth: 1, borderRadius: corner.box, padding: across.edge },
  header: { gap: across.near },
  face: { width: width(56), height: width(56), borderRadius: width(28) },
  lines: { flex: 1, gap: down.close, paddingVertical: down.tight },
  bar: { borderRadius: 6 },
  divider: { height: 1, marginVertical: down.near },
  details: { flexWrap: 'wrap', rowGap: down.close },
  detail: { width: '50%' },
  button: { width: '100%', borderRadius: corner.box },
});

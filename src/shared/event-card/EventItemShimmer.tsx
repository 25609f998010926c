import { StyleSheet } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Stands for the card of an event, or of a program, that is still to come. */
export const EventItemShimmer = ({ isProgram = false }: { isProgram?: boolean }) => (
  <VariantView aria-busy variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
    <AppShimmerPlaceholder width="100%" height={height(150)} style={styles.picture} />
    <VariantView borderVariant="Gray03" style={styles.title}>
      <Row>
        <AppShimmerPlaceholder width={width(180)} height={width(18)} style={styles.bar} />
      </Row>
      {isProgram ? (
        <Row>
          <AppShimmerPlaceholder width={width(140)} height={width(18)} style={styles.bar} />
        </Row>
      ) : null}
    </VariantView>
    <Row alignItems="center" justifyContent="space-between" style={styles.facts}>
      <Row alignItems="center" style={styles.note}>
        <AppShimmerPlaceholder width={width(27)} height={width(27)} style={styles.bar} />
        <AppShimmerPlaceholder width={width(80)} height={width(13)} style={styles.bar} />
      </Row>
      <AppShimmerPlaceholder
        width={width(isProgram ? 90 : 50)}
        height={width(isProgram ? 32 : 15)}
        style={styles.bar}
      />
    </Row>
  </VariantView>
);

const styles = StyleSheet.create({
  card: { marginTop: down.edge, borderWidth: 1, borderRadius: 10 },
  picture: { borderTopLeftRadius: 9, borderTopRightRadius: 9 },
  title: { padding: across.edge, gap: 15, borderBottomWidth: 1 },
  bar: { borderRadius: corner.field },
  facts: { padding: across.edge },
  note: { gap: across.close },
});

import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height, useIsBigScreen, width } from '@/foundation/sizing';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

/** The outline of an event's or program's card. */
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

/** Outlines for cards that are still loading, in as many columns as these will have. */
export function LoadingCards({ isProgram }: { isProgram?: boolean }) {
  const { isBigScreen } = useIsBigScreen();
  return (
    <Row style={styles.cards}>
      {Array.from({ length: isBigScreen ? 4 : 2 }, (_, at) => (
        <View key={at} style={isBigScreen ? styles.half : styles.whole}>
          <EventItemShimmer isProgram={isProgram} />
        </View>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  cards: { flexWrap: 'wrap', columnGap: across.edge },
  whole: { width: '100%' },
  half: { flexGrow: 1, flexBasis: '40%' },
  card: { marginTop: down.edge, borderWidth: 1, borderRadius: 10 },
  picture: { borderTopLeftRadius: 9, borderTopRightRadius: 9 },
  title: { padding: across.edge, gap: 15, borderBottomWidth: 1 },
  bar: { borderRadius: corner.field },
  facts: { padding: across.edge },
  note: { gap: across.close },
});

import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

/** The outlines differ, since people write texts of different length about themselves. */
const descriptions = [[300, 200], [300], [200]];

const bar = (length: number) => (
  <AppShimmerPlaceholder key={length} width={width(length)} height={height(12)} style={styles.bar} />
);

/** The outline of a card that is still to come. */
const ShimmerConsultantCard = ({ index }: { index: number }) => (
  <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
    <Row alignItems="center" style={styles.person}>
      <AppShimmerPlaceholder width={height(48)} height={height(48)} style={styles.face} />
      <View style={styles.texts}>
        <Row>{bar(120)}</Row>
        <Row>{bar(48)}</Row>
      </View>
    </Row>
    {descriptions[index % descriptions.length]!.map((length) => (
      <Row key={length}>{bar(length)}</Row>
    ))}
  </VariantView>
);

export const ShimmerConsultantCards = () => (
  <View aria-busy>
    {Array.from({ length: 10 }, (_, index) => (
      <ShimmerConsultantCard key={index} index={index} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: {
    marginHorizontal: across.edge,
    marginBottom: down.edge,
    padding: across.edge,
    paddingTop: down.far + down.close,
    gap: down.near,
    borderWidth: 1,
    borderTopWidth: width(4),
    borderRadius: corner.box,
  },
  person: { gap: across.near },
  face: { borderRadius: corner.round },
  texts: { flex: 1, gap: down.close },
  bar: { maxWidth: '100%', borderRadius: corner.field },
});

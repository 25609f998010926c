import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Outlines for this many reviews. */
export const ReviewLoadingComponent = ({ count }: { count: number }) => (
  <View aria-busy>
    {Array.from({ length: count }, (_, at) => (
      <VariantView key={at} borderVariant="Gray03" style={[styles.review, at < count - 1 && styles.line]}>
        <Row justifyContent="space-between">
          <View style={styles.person}>
            <AppShimmerPlaceholder width={width(100)} height={width(22)} style={styles.bar} />
            <AppShimmerPlaceholder width={width(80)} height={width(18)} style={styles.bar} />
          </View>
          <AppShimmerPlaceholder width={width(40)} height={width(40)} style={styles.circle} />
        </Row>
        <AppShimmerPlaceholder width="100%" height={width(18)} style={styles.bar} />
      </VariantView>
    ))}
  </View>
);

const styles = StyleSheet.create({
  review: { paddingVertical: down.edge, gap: down.near },
  line: { borderBottomWidth: 1 },
  person: { gap: down.tight },
  bar: { borderRadius: 6 },
  circle: { borderRadius: width(20) },
});

import { StyleSheet } from 'react-native';
import { corner } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { Row } from '@/ui-kit/view/Row';

/** Holds the place of the chips. */
export function LoadingFilters() {
  return (
    <Row aria-busy style={styles.row}>
      {[0, 1, 2, 3].map((at) => (
        <AppShimmerPlaceholder key={at} shimmerColors={paleGrays} style={styles.chip} />
      ))}
    </Row>
  );
}

const paleGrays = ['#F5F5F7', '#FFFFFF', '#F5F5F7'];

const styles = StyleSheet.create({
  row: { gap: width(8), paddingVertical: width(12), paddingHorizontal: width(16), overflow: 'hidden' },
  chip: {
    width: width(90),
    height: width(32),
    borderWidth: 1,
    borderColor: '#E5E6E9',
    borderRadius: corner.round,
  },
});

import { StyleSheet } from 'react-native';
import { width } from '@/foundation/sizing';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

interface RatingBarProps {
  /** From 0 to 1. */
  share: number;
  opacity: number;
}

/** How many of all ratings are of one kind. */
export const RatingBar = ({ share, opacity }: RatingBarProps) => (
  <Row variant="Gray02" style={styles.track}>
    <VariantView variant="BlueBase" style={[styles.bar, { width: width(150) * share, opacity }]} />
  </Row>
);

const styles = StyleSheet.create({
  track: { width: width(150), height: width(8), borderRadius: width(4), overflow: 'hidden' },
  bar: { height: '100%', borderRadius: width(4) },
});

import { StyleSheet } from 'react-native';
import { down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { readAs } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

interface TestsProgressProps {
  /** The pages, of which only the number counts. */
  data: readonly unknown[];
  activeIndex: number;
  /** The colour of the segments. */
  variant?: ColorName;
}

/** One segment for each question. Those up to the one in view are bright. */
export const TestsProgressComponent = ({ data, activeIndex, variant = 'WhiteBase' }: TestsProgressProps) => (
  <Row
    {...readAs(String(strings.formatString(strings.questionOf, activeIndex + 1, data.length)))}
    role="progressbar"
    aria-valuemin={1}
    aria-valuemax={data.length}
    aria-valuenow={activeIndex + 1}
    style={styles.row}
  >
    {data.map((_, at) => (
      <VariantView key={at} variant={variant} style={[styles.segment, at > activeIndex && styles.ahead]} />
    ))}
  </Row>
);

const styles = StyleSheet.create({
  row: { gap: Math.round(width(3)), marginBottom: down.edge },
  segment: { flex: 1, height: 4, borderRadius: 4 },
  ahead: { opacity: 0.32 },
});

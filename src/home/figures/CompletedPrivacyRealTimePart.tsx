/*
 * Shows one number under an optional title and detail. The number is written out as text once, and
 * that text serves both the rolling digits and the label of the view around them, so a screen
 * reader gets a whole number. Delay and start flag go to the animation untouched.
 */
import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { down } from '@/foundation/look';
import { fontSize, height, width } from '@/foundation/sizing';
import { AnimatedNumber } from '@/ui-kit/text/AnimatedNumber';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

const SIZE = 32;
/**
 * The height of a line of digits, rounded to a whole number. At a scale of one, 32 × 1.4 = 44.8
 * gives 45.
 */
const LINE = Math.round(fontSize(SIZE) * 1.4);

interface CompletedPrivacyRealTimePartProps {
  consultantNumber: number;
  title?: string;
  details?: string;
  percentage?: boolean;
  /** A line below keeps it apart from the next figure. */
  haveBorder?: boolean;
  delay?: number;
  startAnimation?: SharedValue<boolean>;
}

/** One figure about the service. */
export function CompletedPrivacyRealTimePart(props: CompletedPrivacyRealTimePartProps) {
  const { consultantNumber, title, details, percentage, haveBorder, delay, startAnimation } = props;
  // The locale is fixed, so digits and separators are the same in every language of the app:
  // 1234.5678 becomes 1,234.568.
  const written = consultantNumber.toLocaleString('en-US', { maximumFractionDigits: 3 });
  // The sign is only appended and nothing is multiplied, so a ratio has to come as 97.5, not as
  // 0.975.
  const number = percentage ? `${written}%` : written;
  return (
    <View style={styles.figure}>
      {title ? (
        <AppText size={14} weight="500" textAlign="center">
          {title}
        </AppText>
      ) : null}
      {details ? (
        <AppText look="badge" variant="GrayBase" textAlign="center">
          {details}
        </AppText>
      ) : null}
      <View accessible role="img" aria-label={number}>
        <AnimatedNumber
          number={number}
          size={SIZE}
          numberHeight={LINE}
          delay={delay}
          startAnimation={startAnimation}
        />
      </View>
      {haveBorder ? <VariantView variant="Gray03" style={styles.line} /> : null}
    </View>
  );
}

/**
 * The figure centres its children, so the line has to stretch itself. Without a width of its own
 * it would otherwise shrink to nothing.
 */
const styles = StyleSheet.create({
  figure: { alignItems: 'center', gap: down.tight },
  line: {
    alignSelf: 'stretch',
    height: 1,
    marginTop: height(8),
    marginBottom: height(23),
    marginHorizontal: width(50),
  },
});

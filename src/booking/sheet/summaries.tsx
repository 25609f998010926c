import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { type ScheduleSlot } from '@/foundation/schedule';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { type SessionDuration } from '@/server/consultants';
import { startOfDay } from '@/shared/calendar/days';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { sarIcon } from '@/ui-kit/icons/money';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface PriceSummaryProps {
  price: number | '';
  duration: SessionDuration | undefined;
  /** The membership's discount is taken off. */
  isMemberPrice: boolean;
}

export function PriceSummary({ price, duration, isMemberPrice }: PriceSummaryProps) {
  return (
    <View style={styles.lines}>
      {price ? (
        <Row alignItems="center" style={styles.price}>
          <View style={styles.amount}>
            <AppIcon icon={sarIcon} size={15} variant="BlackBase" variantType="fill" />
            <AppText look="body" strong>
              {price}
            </AppText>
          </View>
          {isMemberPrice ? <AppText look="note">{`( ${strings.halvioPlus} )`}</AppText> : null}
        </Row>
      ) : null}
      <AppText look="note" variant="GrayBase">
        {duration ? `${duration.duration} ${strings.minutes}` : ''}
      </AppText>
    </View>
  );
}

/** The day is named by its midnight in UTC, which west of Greenwich is still the day before. */
const calculateDate = ({ dateValue }: ScheduleSlot) =>
  formatDate(startOfDay(dateValue.slice(0, 10)), 'DD MMM YYYY');

export function TimeSummary({ slot }: { slot: ScheduleSlot | null | undefined }) {
  if (!slot) return null;
  return (
    <View style={styles.lines} aria-live="polite">
      <AppText look="body" strong>
        {slot.from}
      </AppText>
      <AppText look="note" variant="GrayBase">
        {calculateDate(slot)}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: down.tight },
  price: { gap: across.tight, flexWrap: 'wrap' },
  // The sign stands left of the amount in both languages.
  amount: { flexDirection: 'row', alignItems: 'center', gap: across.tight },
});

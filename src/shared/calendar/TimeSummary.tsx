import { StyleSheet } from 'react-native';
import { down } from '@/foundation/look';
import { type ScheduleSlot } from '@/foundation/schedule';
import { formatDate } from '@/foundation/text';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { startOfDay } from './days';

/** The day of a free time: "05 Jan 2025". Named by its midnight in UTC, west of Greenwich a day earlier. */
export const calculateDate = ({ dateValue }: Pick<ScheduleSlot, 'dateValue'>) =>
  formatDate(startOfDay(dateValue.slice(0, 10)), 'DD MMM YYYY');

/** The chosen time, for the foot of a sheet. */
export function TimeSummary({ slot }: { slot: ScheduleSlot | null | undefined }) {
  if (!slot) return null;
  return (
    <LiveView style={styles.lines} aria-live="polite">
      <AppText look="body" strong>
        {slot.from}
      </AppText>
      <AppText look="note" variant="GrayBase">
        {calculateDate(slot)}
      </AppText>
    </LiveView>
  );
}

const styles = StyleSheet.create({ lines: { gap: down.tight } });

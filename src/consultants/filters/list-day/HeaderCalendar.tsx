/*
 * Joins the day strip and the calendar sheet over one modal state and one setter. The strip's last
 * chip shows the sheet, and both replace the same window, so whichever was used last counts. A
 * window from the sheet was not made by a day chip, so while it is not empty the strip lights its
 * calendar chip instead of a day.
 */
import { StyleSheet, View } from 'react-native';
import { type TimeWindow } from '@/consultants/search';
import { CalendarModalContainer } from '@/consultants/filters/day/CalendarModalContainer';
import { TimeSlotStrip } from '@/consultants/filters/day/TimeSlotStrip';
import { height, width } from '@/foundation/sizing';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';

export interface HeaderCalendarProps {
  selectedTimeSlots: TimeWindow;
  setSelectedTimeSlots: (slots: TimeWindow) => void;
}

/** The days above the main list, with the calendar sheet that the last chip opens. */
export function HeaderCalendar({ selectedTimeSlots, setSelectedTimeSlots }: HeaderCalendarProps) {
  const calendarModal = useModalState();
  return (
    <View style={styles.strip}>
      <TimeSlotStrip
        selectedTimeSlots={selectedTimeSlots}
        setSelectedTimeSlots={setSelectedTimeSlots}
        onCalendarPress={calendarModal.onShow}
      />
      <CalendarModalContainer calendarModal={calendarModal} setSelectedTimeSlots={setSelectedTimeSlots} />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { paddingHorizontal: width(16), paddingTop: height(12) },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { height, width } from '@/foundation/sizing';
import { type TimeWindow } from '@/server/consultants';
import { dayKey, startOfDay } from '@/shared/calendar/days';
import { type DayChip, DayStrip } from '@/shared/calendar/DayStrip';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { CalendarModal } from './CalendarModal';
import { idleRange, serverWindow, windowOfDay } from './time-windows';

interface HeaderCalendarProps {
  selectedTimeSlots: TimeWindow;
  setSelectedTimeSlots: (slots: TimeWindow) => void;
}

/** The days above the main list, with the calendar sheet that the last chip opens. */
export function HeaderCalendar({ selectedTimeSlots, setSelectedTimeSlots }: HeaderCalendarProps) {
  const calendarModal = useSheet();
  return (
    <View style={styles.strip}>
      <TimeSlotStrip
        selectedTimeSlots={selectedTimeSlots}
        setSelectedTimeSlots={setSelectedTimeSlots}
        onCalendarPress={calendarModal.open}
      />
      <CalendarModalContainer calendarModal={calendarModal} setSelectedTimeSlots={setSelectedTimeSlots} />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { paddingHorizontal: width(16), paddingTop: height(12) },
});

interface CalendarModalContainerProps {
  calendarModal: ReturnType<typeof useSheet>;
  setSelectedTimeSlots: (slots: TimeWindow) => void;
}

/** The calendar sheet of the lists that search by the server's days and minutes. It remembers what was picked. */
export function CalendarModalContainer(props: CalendarModalContainerProps) {
  const { calendarModal, setSelectedTimeSlots } = props;
  const [selectedDay, setSelectedDay] = useState(() => dayKey(new Date()));
  const [timeRange, setTimeRange] = useState(idleRange);
  if (!calendarModal.visible) return null;
  return (
    <CalendarModal
      state={calendarModal}
      selectedDay={selectedDay}
      setSelectedDay={setSelectedDay}
      timeRange={timeRange}
      setTimeRange={setTimeRange}
      onSearch={(day, range) => setSelectedTimeSlots(serverWindow(day, range))}
      onClear={() => setSelectedTimeSlots([])}
    />
  );
}

interface TimeSlotStripProps {
  selectedTimeSlots: TimeWindow;
  setSelectedTimeSlots: (slots: TimeWindow) => void;
  onCalendarPress: () => void;
  ground?: string;
}

/**
 * Which day a window was made for. The list only holds the window, and its strip may be drawn again at any
 * time.
 */
const dayOf = new WeakMap<TimeWindow, string>();

/** The days of the lists that search by the server's days and minutes. */
export function TimeSlotStrip({ selectedTimeSlots, setSelectedTimeSlots, ...strip }: TimeSlotStripProps) {
  const isLit = ({ day }: DayChip) => dayOf.get(selectedTimeSlots) === day;
  const press = (chip: DayChip) => {
    if (isLit(chip)) return setSelectedTimeSlots([]);
    report(consultantEvents.filteredByDay, { day: startOfDay(chip.day) });
    const slots = windowOfDay(chip.day);
    dayOf.set(slots, chip.day);
    setSelectedTimeSlots(slots);
  };
  return <DayStrip {...strip} isLit={isLit} isApplied={selectedTimeSlots.length > 0} onDayPress={press} />;
}

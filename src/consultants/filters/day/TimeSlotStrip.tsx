import { type TimeWindow } from '@/consultants/search';
import { reportFilter } from '@/consultants/filters/report-filter';
import { startOfDay } from '@/booking/calendar/days';
import { DayStrip } from './DayStrip';
import { type DayChip } from './use-day-chips';
import { windowOfDay } from './windows';

interface TimeSlotStripProps {
  selectedTimeSlots: TimeWindow;
  setSelectedTimeSlots: (slots: TimeWindow) => void;
  onCalendarPress: () => void;
  isOnColour?: boolean;
}

/** Which day a window was made for. The list only holds the window, and its strip may be drawn anew at any time. */
const dayOf = new WeakMap<TimeWindow, string>();

/** The days of the lists that search by the server's days and minutes. */
export function TimeSlotStrip({ selectedTimeSlots, setSelectedTimeSlots, ...strip }: TimeSlotStripProps) {
  const isLit = ({ day }: DayChip) => dayOf.get(selectedTimeSlots) === day;
  const press = (chip: DayChip) => {
    if (isLit(chip)) return setSelectedTimeSlots([]);
    reportFilter('Date Entered', startOfDay(chip.day));
    const slots = windowOfDay(chip.day);
    dayOf.set(slots, chip.day);
    setSelectedTimeSlots(slots);
  };
  return <DayStrip {...strip} isLit={isLit} isApplied={selectedTimeSlots.length > 0} onDayPress={press} />;
}

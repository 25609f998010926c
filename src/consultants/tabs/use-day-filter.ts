import { useState } from 'react';
import { dayKey } from '@/booking/calendar/days';
import { idleRange, type TimeRange } from '@/consultants/filters/day/windows';
import { type InstantPair } from '@/consultants/filters/tab-day/day-filter';

/** The day filter of the tabbed lists. All tabs share it: a day that was chosen in one holds in the others. */
export function useDayFilter() {
  const [selectedItems, setSelectedItems] = useState<InstantPair>({});
  const [selectedIndex, setSelectedIndex] = useState(-1);
  const [calenderSelectedDate, setCalenderSelectedDate] = useState<InstantPair>({});
  const [manualSelectedDate, setManualSelectedDate] = useState<InstantPair>({});
  const [selectedDay, setSelectedDay] = useState(() => dayKey(new Date()));
  const [timeRange, setTimeRange] = useState<TimeRange>(idleRange);
  const [selectedSlotIndex, setSelectedSlotIndex] = useState(-1);
  return {
    selectedItems,
    setSelectedItems,
    selectedIndex,
    setSelectedIndex,
    calenderSelectedDate,
    setCalenderSelectedDate,
    manualSelectedDate,
    setManualSelectedDate,
    selectedDay,
    setSelectedDay,
    timeRange,
    setTimeRange,
    selectedSlotIndex,
    setSelectedSlotIndex,
  };
}

export type DayFilter = ReturnType<typeof useDayFilter>;

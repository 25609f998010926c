import { useState } from 'react';
import { idleRange, type TimeRange } from '@/consultants/day-filter/time-windows';
import { dayKey } from '@/shared/calendar/days';

/** Milliseconds since 1970. The two count only together; without them nobody is left out. */
export type InstantPair = {
  nearestIdleTimeStartDate?: number | null;
  nearestIdleTimeEndDate?: number | null;
};

/** What the tabs of a list share of their day filter. The host keeps it. */
export type TabDayFilter = {
  /** The window that was applied last. */
  selectedItems: InstantPair;
  /** The day chip that it comes from, or -1. */
  selectedIndex: number;
  /** The window that a day chip applied last. */
  calenderSelectedDate: InstantPair;
  /** The window that the sheet applied last. */
  manualSelectedDate: InstantPair;
  /** "YYYY-MM-DD" */
  selectedDay: string;
  timeRange: TimeRange;
  /** The part of the day that the sheet's window lies in, or -1. */
  selectedSlotIndex: number;
};

export type TabDayFilterSetters = {
  [Field in keyof TabDayFilter as `set${Capitalize<Field>}`]: (value: TabDayFilter[Field]) => void;
};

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

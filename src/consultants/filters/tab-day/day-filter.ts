import { type TimeRange } from '@/consultants/filters/day/windows';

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

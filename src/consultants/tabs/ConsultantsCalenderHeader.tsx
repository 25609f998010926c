/*
 * Turns a tapped day chip or a search in the calendar sheet into a pair of instants in
 * milliseconds and hands it to the tabs. The selection lives with the caller; only the sheet's
 * open state is kept here. Chip and sheet exclude each other, so `pressDay` forgets the sheet's
 * choice and `search` puts out the chip. Both end in `apply`, which passes the pair on through
 * three setters that have to agree.
 */
import { StyleSheet, View } from 'react-native';
import { CalendarModal } from '@/consultants/day-filter/CalendarModal';
import { idleRange, type TimeRange } from '@/consultants/day-filter/time-windows';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { height, width } from '@/foundation/sizing';
import { dayKey, startOfDay } from '@/shared/calendar/days';
import { type DayChip, DayStrip } from '@/shared/calendar/DayStrip';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { type InstantPair, type TabDayFilter, type TabDayFilterSetters } from './use-day-filter';

interface ConsultantsCalenderHeaderProps extends TabDayFilter, TabDayFilterSetters {
  setNearestIdleTimeStartDate: (start: number | null) => void;
  setNearestIdleTimeEndDate: (end: number | null) => void;
}

/** A chip lights first: the lists of all tabs load anew with what it applies. */
const LIGHT_FIRST = 200;

/**
 * Nulls take the time limit off the lists.
 */
const nothing: InstantPair = { nearestIdleTimeStartDate: null, nearestIdleTimeEndDate: null };

/** The moment that a clock here shows so many minutes after a day's midnight. */
function momentOf(day: string, minutes: number) {
  // `setMinutes` carries what exceeds an hour: 570 gives 09:30, and 1440 the next midnight. It
  // counts on the local clock, so 570 means 09:30 even on a day when the clocks change, which
  // adding milliseconds wouldn't ensure.
  const date = startOfDay(day);
  date.setMinutes(minutes);
  return date;
}

/** What is left of a day, down to its last millisecond. */
function pairOfDay(day: string): InstantPair {
  // Today starts at the present moment, so that hours already gone don't count. Tapped at 15:00,
  // it runs from 15:00 to 23:59:59.999; another day starts at its midnight.
  const isToday = day === dayKey(new Date());
  return {
    nearestIdleTimeStartDate: isToday ? Date.now() : startOfDay(day).getTime(),
    nearestIdleTimeEndDate: momentOf(day, 1440).getTime() - 1,
  };
}

/** The days above the tabbed lists, with the sheet for any other day and time. */
export function ConsultantsCalenderHeader(props: ConsultantsCalenderHeaderProps) {
  const { selectedIndex, selectedSlotIndex, selectedDay, timeRange } = props;
  const sheet = useModalState();

  // A pair may lack its fields, as `{}` does, but the two single setters take a number or null.
  const apply = (pair: InstantPair) => {
    props.setSelectedItems(pair);
    props.setNearestIdleTimeStartDate(pair.nearestIdleTimeStartDate ?? null);
    props.setNearestIdleTimeEndDate(pair.nearestIdleTimeEndDate ?? null);
  };
  const forgetSheet = () => {
    props.setManualSelectedDate({});
    props.setSelectedSlotIndex(-1);
    props.setSelectedDay(dayKey(new Date()));
    props.setTimeRange(idleRange);
  };

  const pressDay = (chip: DayChip, at: number) => {
    // A tap on the lit chip puts it out and lifts the limit; only lighting a chip is reported.
    const isLit = selectedIndex === at;
    if (!isLit) report(consultantEvents.filteredByDay, { day: startOfDay(chip.day) });
    props.setSelectedIndex(isLit ? -1 : at);
    forgetSheet();
    // Worked out at the tap and not in the timer, so today's start is the moment of the tap.
    const pair = isLit ? nothing : pairOfDay(chip.day);
    setTimeout(() => {
      apply(pair);
      props.setCalenderSelectedDate(pair);
    }, LIGHT_FIRST);
  };

  // A range of [570, 720] searches from 09:30 to 12:00 of that day. The start hour, 9, falls in
  // the first part of the day, so the slot index becomes 0.
  const search = (day: string, [start, end]: TimeRange) => {
    const from = momentOf(day, start);
    const pair = {
      nearestIdleTimeStartDate: from.getTime(),
      nearestIdleTimeEndDate: momentOf(day, end).getTime(),
    };
    props.setSelectedIndex(-1);
    props.setCalenderSelectedDate({});
    props.setManualSelectedDate(pair);
    props.setSelectedSlotIndex(partOfDay(from.getHours()));
    props.setSelectedDay(day);
    props.setTimeRange([start, end]);
    apply(pair);
  };

  // Applies without the delay, as no chip has to light up first.
  const clear = () => {
    props.setSelectedIndex(-1);
    props.setCalenderSelectedDate({});
    props.setManualSelectedDate({});
    props.setSelectedSlotIndex(-1);
    apply(nothing);
  };

  // A slot index other than -1 is what marks the calendar button as applied.
  return (
    <View style={styles.strip}>
      <DayStrip
        isLit={(_chip, at) => selectedIndex === at}
        isApplied={selectedSlotIndex !== -1}
        onDayPress={pressDay}
        onCalendarPress={sheet.onShow}
      />
      {sheet.visible ? (
        <CalendarModal
          state={sheet}
          selectedDay={selectedDay}
          setSelectedDay={props.setSelectedDay}
          timeRange={timeRange}
          setTimeRange={props.setTimeRange}
          onSearch={search}
          onClear={clear}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { paddingHorizontal: width(16), paddingVertical: height(12) },
});

/** The parts of the day, each with its first and last hour. */
const timeSlots = [
  { time: 'morning', value: [6, 10] },
  { time: 'noon', value: [11, 14] },
  { time: 'evening', value: [15, 19] },
  { time: 'night', value: [20, 23] },
  { time: 'midnight', value: [0, 5] },
] as const;

/**
 * The parts cover the hours 0 to 23 without a gap or overlap, so a real hour always finds one: 20
 * gives index 3. A gap would give -1, which the strip takes for no applied search.
 */
const partOfDay = (hour: number) =>
  timeSlots.findIndex(({ value: [first, last] }) => hour >= first && hour <= last);

import { useEffect, useEffectEvent, useState } from 'react';
import { type LocalSchedule, type ScheduleSlot } from '@/foundation/schedule';
import { type useConsultantSchedule } from '@/server/consultants';
import { startOfDay, useToday } from './days';
/** A day, and the minute of it at which the session starts. There is no minute until a time is chosen. */
type ChosenTime = {
  day: string;
  minute?: number;
  /** The patient has tapped it. Otherwise it was chosen as the first that fits. */
  isTapped?: boolean;
};

/** Where to begin before the patient has chosen: a day, and the minute from which times fit. */
type WantedTime = { day?: string; minute?: number };

/**
 * What is chosen once the free times are known. The patient's own choice stays while it is offered. If that
 * time has gone, no other one is chosen, since the patient would overlook the change.
 */
export function settleTime(
  schedule: LocalSchedule,
  days: string[],
  chosen: ChosenTime | undefined,
  wanted: WantedTime = {},
) {
  const day = days.find((key) => key === (chosen ?? wanted).day) ?? days[0];
  const slots = (day && schedule[day]?.slots) || [];
  const slot = chosen
    ? slots.find(({ fromValue }) => day === chosen.day && fromValue === chosen.minute)
    : (slots.find(({ fromValue }) => fromValue >= (wanted.minute ?? 0)) ?? slots[0]);
  return { day, slot };
}

/** Times that the patient has tapped. Hosts keep a time for the next opening, but not who chose it. */
const tapped = new WeakSet<ScheduleSlot>();

/** The free times of a consultant, or why there are none yet. */
export type LoadedTimes = Pick<
  ReturnType<typeof useConsultantSchedule>,
  'data' | 'error' | 'isError' | 'isFetching' | 'isIdle' | 'isPaused'
> & { refetch: () => unknown };

interface FreeTimesOptions {
  schedule: LoadedTimes;
  /** The length of session that the times are for, if the patient can change it. */
  lengthId?: string;
  /** All free times come at once; otherwise those of one month. */
  isFixed: boolean;
  /** A day of the month whose times are loaded: "2025-01-31…". */
  month?: string;
  onMonthChange: (month: Date) => void;
  /** What was chosen before. */
  slot: ScheduleSlot | null | undefined;
  /** Receives the chosen slot, and nothing while none is. */
  setSlot: (slot: ScheduleSlot | undefined) => void;
  wanted?: WantedTime;
}

export type FreeTimes = ReturnType<typeof useFreeTimes>;

/** The state behind `ConsultantCalendar` and `ConsultantSlots`. */
export function useFreeTimes(options: FreeTimesOptions) {
  const { schedule, lengthId, isFixed, onMonthChange, wanted, ...host } = options;
  const today = useToday();
  const { month = today } = host;
  const { data } = schedule;
  // Turned into this device's days, those of the server can belong to the month before or after.
  const isOffered = (day: string) => day >= today && (isFixed || day.startsWith(month.slice(0, 7)));
  const days = Object.keys(data ?? {})
    .filter(isOffered)
    .toSorted();

  const [last, setChosen] = useState<ChosenTime | undefined>(() =>
    host.slot
      ? {
          day: host.slot.dateValue.slice(0, 10),
          minute: host.slot.fromValue,
          isTapped: tapped.has(host.slot),
        }
      : undefined,
  );
  // A time that was chosen for the earlier length could keep the patient from an earlier one.
  const [lastLength, setLastLength] = useState(lengthId);
  const isOutdated = lengthId !== lastLength && !last?.isTapped;
  const chosen = isOutdated ? undefined : last;
  if (lengthId !== lastLength) {
    setLastLength(lengthId);
    setChosen(chosen);
  }
  // The times are of another length or month, or the same ones were loaded again.
  const [settled, setSettled] = useState<LocalSchedule>();
  if (data !== settled) {
    setSettled(data);
    const time = data && settleTime(data, days, chosen, wanted);
    if (time?.day) setChosen({ day: time.day, minute: time.slot?.fromValue, isTapped: chosen?.isTapped });
  }

  const slots = (chosen && days.includes(chosen.day) && data?.[chosen.day]?.slots) || [];
  const slot = slots.find(({ fromValue }) => fromValue === chosen?.minute);
  const hand = useEffectEvent(() => {
    if (slot && chosen?.isTapped) tapped.add(slot);
    host.setSlot(slot);
  });
  useEffect(() => hand(), [slot]);

  const showWantedMonth = useEffectEvent(() => {
    const isLater = wanted?.day && wanted.day.slice(0, 7) > month.slice(0, 7);
    if (isLater && !isFixed && !chosen) onMonthChange(startOfDay(wanted.day!));
  });
  useEffect(() => showWantedMonth(), []);

  const stateOf = () => {
    if (data) return days.length ? 'known' : 'none';
    if (schedule.isFetching || schedule.isIdle) return 'loading';
    if (schedule.isError) return schedule.error?.message === 'no-data' ? 'none' : 'failed';
    return schedule.isPaused ? 'offline' : 'loading';
  };

  return {
    isFixed,
    today,
    month,
    days,
    state: stateOf(),
    error: schedule.error,
    retry: () => void schedule.refetch(),
    day: chosen?.day,
    slots,
    slot,
    chooseDay: (day: string) => setChosen({ day, isTapped: true }),
    /** A second tap takes the choice back. */
    chooseSlot({ dateValue, fromValue }: ScheduleSlot) {
      setChosen({
        day: dateValue.slice(0, 10),
        minute: fromValue === slot?.fromValue ? undefined : fromValue,
        isTapped: true,
      });
    },
    turnTo(next: Date) {
      if (isFixed) return;
      setChosen(undefined);
      onMonthChange(next);
    },
  };
}

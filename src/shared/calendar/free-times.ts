import { useEffect, useEffectEvent, useState } from 'react';
import { type LocalSchedule, type ScheduleSlot } from '@/foundation/schedule';
import { type useConsultantSchedule } from '@/server/consultants';
import { startOfDay, useToday } from './days';
/** A day and the minute of it at which the session starts; no minute while a time is still to be chosen. */
type ChosenTime = {
  day: string;
  minute?: number;
  /** The patient has tapped it. Otherwise it is only the first that suits. */
  isTapped?: boolean;
};

/** Where to begin when the patient has chosen nothing yet: a day, and the minute from which a time will do. */
type WantedTime = { day?: string; minute?: number };

/**
 * What is chosen once the free times are known. What the patient has chosen stays while it is offered, and nothing
 * takes the place of a time that has gone: the patient would overlook the change.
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

/** Hosts keep a time from one opening of the calendar to the next, and not whose choice it was. */
const tapped = new WeakSet<ScheduleSlot>();

/** The free times of a consultant, or why there are none yet. */
export type LoadedTimes = Pick<
  ReturnType<typeof useConsultantSchedule>,
  'data' | 'error' | 'isError' | 'isFetching' | 'isIdle' | 'isPaused'
> & { refetch: () => unknown };

interface FreeTimesOptions {
  schedule: LoadedTimes;
  /** For how long a session the times are, where the patient can change that. */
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
  // The days of the server reach into the months beside when they are turned into days of this device.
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
  // A time that only suited the length of before would keep the patient from an earlier one.
  const [lastLength, setLastLength] = useState(lengthId);
  const isOutdated = lengthId !== lastLength && !last?.isTapped;
  const chosen = isOutdated ? undefined : last;
  if (lengthId !== lastLength) {
    setLastLength(lengthId);
    setChosen(chosen);
  }
  // Times of another length or month, and the same ones loaded anew.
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
    /** The chosen one is given up by a second tap. */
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

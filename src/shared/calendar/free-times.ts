import { useEffect, useEffectEvent, useState } from 'react';
import { type LocalSchedule, type ScheduleSlot } from '@/foundation/schedule';
import { type useConsultantSchedule } from '@/server/consultants';
import { dayKey, startOfDay } from './days';

/** A day and the minute of it at which the session starts; no minute while a time is still to be chosen. */
type ChosenTime = { day: string; minute?: number };

/** Where to begin when the patient has chosen nothing yet: a day, and the minute from which a time will do. */
export type WantedTime = { day?: string; minute?: number };

/**
 * What is chosen once the free times are known. What the patient has chosen stays while it is offered, and nothing
 * takes the place of a time that has gone: a change nobody asked for would be overlooked.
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

interface FreeTimesOptions {
  schedule: ReturnType<typeof useConsultantSchedule>;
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
export function useFreeTimes({ schedule, isFixed, onMonthChange, wanted, ...host }: FreeTimesOptions) {
  const [today] = useState(() => dayKey(new Date()));
  const { month = today } = host;
  const { data } = schedule;
  // The days of the server reach into the months beside when they are turned into days of this device.
  const isOffered = (day: string) => day >= today && (isFixed || day.startsWith(month.slice(0, 7)));
  const days = Object.keys(data ?? {})
    .filter(isOffered)
    .toSorted();

  const [chosen, setChosen] = useState<ChosenTime | undefined>(() =>
    host.slot ? { day: host.slot.dateValue.slice(0, 10), minute: host.slot.fromValue } : undefined,
  );
  // Times of another length or month, and the same ones loaded anew.
  const [settled, setSettled] = useState<LocalSchedule>();
  if (data !== settled) {
    setSettled(data);
    const time = data && settleTime(data, days, chosen, wanted);
    if (time?.day) setChosen({ day: time.day, minute: time.slot?.fromValue });
  }

  const slots = (chosen && days.includes(chosen.day) && data?.[chosen.day]?.slots) || [];
  const slot = slots.find(({ fromValue }) => fromValue === chosen?.minute);
  const hand = useEffectEvent(() => host.setSlot(slot));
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
    chooseDay: (day: string) => setChosen({ day }),
    /** The chosen one is given up by a second tap. */
    chooseSlot({ dateValue, fromValue }: ScheduleSlot) {
      setChosen({
        day: dateValue.slice(0, 10),
        minute: fromValue === slot?.fromValue ? undefined : fromValue,
      });
    },
    turnTo(next: Date) {
      if (isFixed) return;
      setChosen(undefined);
      onMonthChange(next);
    },
  };
}

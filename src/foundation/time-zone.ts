import { useSyncExternalStore } from 'react';
import { makeWatched } from '@/platform/watched';

/** More days than the phones' engine remembers, and too far apart for it to tell one from another. */
const days = Array.from({ length: 60 }, (_, at) => new Date(Date.UTC(2031, 0, 1 + 40 * at)));
const [winter, , , , , summer] = days as [Date, ...Date[]];

/**
 * Tells the device's time zone from others by two days, so that a change of the clocks makes no other zone: "-180 -180"
 * in Riyadh. The phones' engine goes on in the zone in which the app was started, and looks it up again only for a day
 * that it doesn't remember.
 */
export function readTimeZone() {
  // It finds the other zone with these answers, and goes by it from the next one on.
  days.forEach((day) => day.getTimezoneOffset());
  return `${winter.getTimezoneOffset()} ${summer?.getTimezoneOffset()}`;
}

/** The zone that all screens are drawn for. */
export const timeZone = makeWatched(readTimeZone());

export const useTimeZone = () => useSyncExternalStore(timeZone.watch, timeZone.get);

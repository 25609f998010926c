import { portionOf } from '@/foundation/text';

/** The price of one session, from that of an hour and a discount in percent. Rounded once, at the end. */
export const sessionPrice = (hourly: number | string, minutes: number, percentOff = 0) =>
  portionOf(hourly, minutes * (100 - percentOff), 6000);

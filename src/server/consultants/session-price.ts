import { portionOf } from '@/foundation/text';

/** What one session costs at the price of an hour, less what is taken off in percent: rounded once, at the end. */
export const sessionPrice = (hourly: number | string, minutes: number, percentOff = 0) =>
  portionOf(hourly, minutes * (100 - percentOff), 6000);

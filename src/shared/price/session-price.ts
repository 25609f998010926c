import { portionOf } from '@/foundation/text';

/** What one session costs at an hourly price, rounded half up to the halala. */
export const sessionPrice = (hourly: number | string, minutes: number) => portionOf(hourly, minutes, 60);

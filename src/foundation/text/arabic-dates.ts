import dayjs from 'dayjs';
import arabic from 'dayjs/locale/ar';

const withoutHamza = (days: string[] = []) => days.map((day) => day.replace('إثنين', 'اثنين'));

/** The date library's own marker calls the hour after noon morning, and it spells Monday unlike the calendars. */
const ours = {
  ...arabic,
  weekdays: withoutHamza(arabic.weekdays),
  weekdaysShort: withoutHamza(arabic.weekdaysShort),
  meridiem: (hour: number) => (hour < 12 ? 'ص' : 'م'),
};
dayjs.locale(ours as ILocale, undefined, true);

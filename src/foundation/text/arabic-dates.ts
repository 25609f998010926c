import dayjs from 'dayjs';
import arabic from 'dayjs/locale/ar';

/** The date library's own marker calls the hour after noon morning. */
dayjs.locale({ ...arabic, meridiem: (hour: number) => (hour < 12 ? 'ص' : 'م') } as ILocale, undefined, true);

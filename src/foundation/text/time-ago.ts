import dayjs, { type ConfigType } from 'dayjs';
import arabic from 'dayjs/locale/ar';
import relativeTime from 'dayjs/plugin/relativeTime';
import { type LanguageCode, strings } from '@/foundation/strings';
import { type CountForms, countLabel } from './labels';
import { readDate } from './written-date';

dayjs.extend(relativeTime);

const counted = (one: string, two: string, few: string, many: string) => {
  const forms: CountForms = { one, two, few, many };
  return (count: number) => countLabel(count, forms);
};

/** The date library has one Arabic word for every count: "منذ 25 دقائق". */
const counting = {
  ...arabic,
  name: 'ar-counting',
  relativeTime: {
    future: 'بعد %s',
    past: 'منذ %s',
    s: 'ثوانٍ',
    m: 'دقيقة',
    mm: counted('دقيقة', 'دقيقتين', 'دقائق', 'دقيقة'),
    h: 'ساعة',
    hh: counted('ساعة', 'ساعتين', 'ساعات', 'ساعة'),
    d: 'يوم',
    dd: counted('يوم', 'يومين', 'أيام', 'يومًا'),
    M: 'شهر',
    MM: counted('شهر', 'شهرين', 'أشهر', 'شهرًا'),
    y: 'سنة',
    yy: counted('سنة', 'سنتين', 'سنوات', 'سنة'),
  },
} as unknown as ILocale;

/** "5 minutes ago"; nothing for what is no date. A clock that runs behind the server's never says "in a minute". */
export function timeAgo(date: ConfigType, now: number, language: LanguageCode = strings.getLanguage()) {
  const time = readDate(date ?? null);
  if (!time.isValid()) return '';
  const past = time.isAfter(now) ? dayjs(now) : time;
  return past.locale(language === 'ar' ? counting : 'en').from(now);
}

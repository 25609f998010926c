import { type LanguageCode, strings } from '@/foundation/strings';
import dayjs from 'dayjs';
import { meridiem } from '@/foundation/store/format-appointment';
import { formatDate } from '@/foundation/text';

/** Day and time of a session in a sentence. */
export function startLabel(start: number, language: LanguageCode, now: number) {
  const day = formatDate(start, 'DD MMMM YYYY', language);
  const isToday = day === formatDate(now, 'DD MMMM YYYY', language);
  const comma = language === 'ar' ? '،' : ',';
  return `${isToday ? strings.today : day}${comma} ${formatDate(start, 'hh:mm', language)} ${meridiem(dayjs(start), language === 'ar')}`;
}

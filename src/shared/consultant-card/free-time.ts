import dayjs, { type ConfigType } from 'dayjs';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { clockText, readSlot } from '@/server/consultants/nearest-slot';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';

/** "Today 01:00 PM", later days as "05 Mar • 01:00 PM", nothing for a slot without a time. */
export function freeTime(
  { nearestIdleTimeValue }: Pick<ConsultantCardItem, 'nearestIdleTimeValue'>,
  isArabic: boolean,
  moment: ConfigType,
) {
  const slot = nearestIdleTimeValue && readSlot(nearestIdleTimeValue);
  if (!slot || Number.isNaN(slot.start.getTime())) return '';
  const time = clockText(slot.start, isArabic);
  const now = dayjs(moment);
  if (now.isSame(slot.day, 'day')) return `${strings.today} ${time}`;
  if (now.add(1, 'day').isSame(slot.day, 'day')) return `${strings.tomorrow} ${time}`;
  return `${formatDate(slot.day, 'DD MMM', isArabic ? 'ar' : 'en')} • ${time}`;
}

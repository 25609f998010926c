import { countLabel, getDaysLabel, getHoursLabel } from '@/foundation/text';

export function getMinutesLabel(count: number, isArabic: boolean) {
  if (!(count > 0)) return '';
  if (!isArabic) return `${count} minute${count === 1 ? '' : 's'}`;
  return countLabel(count, { one: 'دقيقة واحدة', two: 'دقيقتان', few: 'دقائق', many: 'دقيقة' });
}

/** How long something lasts, in days, hours and minutes. "" for less than a minute. */
export function getDurationLabel(seconds: number, isArabic: boolean) {
  const minutes = Math.floor(Math.round(seconds) / 60);
  const parts = [
    getDaysLabel(Math.floor(minutes / 1440), isArabic),
    getHoursLabel(Math.floor(minutes / 60) % 24, isArabic),
    getMinutesLabel(minutes % 60, isArabic),
  ];
  return parts.filter(Boolean).join(isArabic ? ' و' : '& ');
}

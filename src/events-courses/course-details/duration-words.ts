import { useRtl } from '@/foundation/language';
import { getHoursLabel, getMinutesLabel, getSecondsLabel, timeParts } from '@/foundation/text';

/** How long a film lasts, in words; nothing for one without a length. */
export function durationWords(duration: number, isArabic: boolean) {
  const [hours, minutes, seconds] = timeParts(duration);
  return [
    getHoursLabel(hours, isArabic),
    getMinutesLabel(minutes, isArabic),
    getSecondsLabel(seconds, isArabic),
  ]
    .filter(Boolean)
    .join(isArabic ? ' و' : ' & ');
}

export const useDurationWords = (duration: number) => durationWords(duration, useRtl());

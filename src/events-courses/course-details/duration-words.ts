import { useRtl } from '@/foundation/language';
import { countLabel } from '@/foundation/text';

const words = {
  ar: {
    hours: { one: 'ساعة واحدة', two: 'ساعتان', few: 'ساعات', many: 'ساعة' },
    minutes: { one: 'دقيقة واحدة', two: 'دقيقتان', few: 'دقائق', many: 'دقيقة' },
    seconds: { one: 'ثانية واحدة', two: 'ثانيتان', few: 'ثواني', many: 'ثانية' },
    and: ' و',
  },
  en: {
    hours: { one: '1 hour', two: '2 hours', few: 'hours', many: 'hours' },
    minutes: { one: '1 minute', two: '2 minutes', few: 'minutes', many: 'minutes' },
    seconds: { one: '1 second', two: '2 seconds', few: 'seconds', many: 'seconds' },
    and: ' & ',
  },
};

/** How long a film lasts, in words; nothing for one without a length. */
export function durationWords(duration: number, isArabic: boolean) {
  const whole = Math.round(duration);
  const { and, ...units } = words[isArabic ? 'ar' : 'en'];
  return [
    [Math.floor(whole / 3600), units.hours] as const,
    [Math.floor(whole / 60) % 60, units.minutes] as const,
    [whole % 60, units.seconds] as const,
  ]
    .filter(([count]) => count > 0)
    .map(([count, forms]) => countLabel(count, forms))
    .join(and);
}

export const useDurationWords = (duration: number) => durationWords(duration, useRtl());

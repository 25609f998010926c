import { defineStrings } from '@/foundation/strings/define';
import { countLabel } from '@/foundation/text/labels';

const ratings = { one: 'تقييم واحد', two: 'تقييمان', few: 'تقييمات', many: 'تقييمًا' };

export const lookAlikesTexts = defineStrings({
  en: {
    matchedConsultatns: 'Others who may suit you',
    countOfRatings: (count: number) => `${count} rating${count === 1 ? '' : 's'}`,
  },
  ar: {
    matchedConsultatns: 'مختصون آخرون قد يناسبونك',
    countOfRatings: (count: number) => countLabel(count, ratings),
  },
});

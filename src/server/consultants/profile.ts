import { useLang } from '@/foundation/language';
import { type LanguageCode } from '@/foundation/strings';
import { amountText, countLabel, getHoursLabel } from '@/foundation/text';
import { extendResult, useServerQuery } from '@/server/query';
import { consultantKey, type ConsultantWithStories, getConsultantWithStories } from './consultant';
import { sessionPrice } from './hourly-price';
import { getCategory } from './nearest-slot';
import { pictureAddress } from './picture-address';

const years = { one: 'سنة واحدة', two: 'سنتان', few: 'سنوات', many: 'سنة' };

export const calculateExperience = (count: number, language: LanguageCode) =>
  language === 'ar' ? countLabel(count, years) : `${count} year${count > 1 ? 's' : ''}`;

/** How soon the consultant answers, by the colour that the server gives. */
export const getRespondLabel = (status: string, language: LanguageCode) =>
  getHoursLabel({ green: 6, orange: 12 }[status] ?? 24, language === 'ar');

type Membership = { isHalvioPlusSubscribed?: boolean; amount?: number };

function asProfile(
  consultant: ConsultantWithStories,
  language: LanguageCode,
  { isHalvioPlusSubscribed, amount }: Membership,
) {
  const joined = (words: (string | number)[]) => words.join(language === 'ar' ? ' و ' : ', ');
  const names = (records: { name: { ar: string; en: string } }[]) =>
    records.map(({ name }) => name[language]);
  const half = (price: string) => price && String(Number(price) / 2);
  // Nobody works for nothing, so a price of 0 is a missing one, and must not look free.
  const costValue = consultant.cost ? amountText(consultant.cost) : '';
  // Employees without a price of their own pay the same as everybody.
  const employeeCostValue =
    consultant.employeeCost === undefined ? costValue : amountText(consultant.employeeCost);
  return {
    ...consultant,
    profile_image: pictureAddress(consultant.profile_image),
    typeIdName: consultant.typeId.name[language],
    experience: calculateExperience(consultant.experience, language),
    showStory: false,
    specialityLabel: getCategory(consultant.speciality, language === 'ar'),
    acceptedAgeLabel: joined(names(consultant.acceptedAge)),
    acceptedLanguageLabel: joined(names(consultant.acceptedLanguage)),
    acceptedMethodLabel: joined(names(consultant.acceptedMethod)),
    acceptedDurationLabel: joined(consultant.acceptedDuration.map(({ duration }) => duration)),
    respondLabel: getRespondLabel(consultant.status, language),
    subspecialties: consultant.subcategory.length ? names(consultant.subcategory) : null,
    /** `…Value` is the price of 60 minutes, and the name without it that of 30 minutes. */
    costValue,
    cost: half(costValue),
    employeeCostValue,
    employeeCost: half(employeeCostValue),
    halvioPlusCost:
      costValue && isHalvioPlusSubscribed && amount ? String(sessionPrice(costValue, 30, amount)) : null,
  };
}

export type ConsultantProfile = ReturnType<typeof asProfile>;

/**
 * A consultant as a profile shows them. The cache keeps the record as the server gave it, since others write
 * into it: screens that open a profile, and the favourite marks.
 */
export function useConsultantProfile(
  id: string | null | undefined,
  isHalvioPlusSubscribed?: boolean,
  amount?: number,
) {
  const language = useLang();
  const result = useServerQuery({
    queryKey: consultantKey(id),
    queryFn: () => getConsultantWithStories(id ?? ''),
    enabled: Boolean(id),
    select: (consultant) => asProfile(consultant, language, { isHalvioPlusSubscribed, amount }),
  });
  return extendResult(result, {
    get isLoading() {
      return Boolean(id) && result.isLoading;
    },
  });
}

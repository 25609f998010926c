import { useLang } from '@/foundation/language';
import { type LanguageCode } from '@/foundation/strings';
import { amountText, countLabel } from '@/foundation/text';
import { extendResult, useServerQuery } from '@/server/query';
import { pictureAddress } from './addresses';
import { consultantKey, type ConsultantWithStories, getConsultantWithStories } from './consultant';
import { getCategory } from './nearest-slot';
import { sessionPrice } from './session-price';

const years = { one: 'سنة واحدة', two: 'سنتان', few: 'سنوات', many: 'سنة' };

export const calculateExperience = (count: number, language: LanguageCode) =>
  language === 'ar' ? countLabel(count, years) : `${count} year${count > 1 ? 's' : ''}`;

/** How soon the consultant answers, by the colour that the server gives. */
export function getRespondLabel(status: string, language: LanguageCode) {
  const hours = { green: 6, orange: 12 }[status] ?? 24;
  const unit = language === 'en' ? 'hours' : hours === 6 ? 'ساعات' : 'ساعة';
  return `${hours} ${unit}`;
}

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
  // Nobody works for nothing: such a price is missing, and what is missing must not pass for free.
  const costValue = consultant.cost ? amountText(consultant.cost) : '';
  // Without a price of their own employees pay that of everybody.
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
    /** Prices of 60 minutes are the values, those of 30 minutes the bare names. */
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
 * A consultant as a profile shows one. The cache holds the record as the server gave it, because openers fill the
 * entry and the favourite marks edit it.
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

import { type ReactNode } from 'react';
import { envConfig } from '@/foundation/env-config';
import {
  type HelpFiltrationChoice,
  type HelpFiltrationQuestion,
} from '@/foundation/store/slices/filtration-questions';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { type NamedRecord, type PriceRange } from '@/server/consultants';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { sarIcon } from '@/ui-kit/icons/money';

/** Cards one under the other, or small ones side by side. */
export const HelpFiltrationQuestionsSize = { MAIN: 'MAIN', SUB: 'SUB' } as const;

/** Where choices come from. */
type Loading<Data> = {
  data: Data | undefined;
  isError: boolean;
  isPaused: boolean;
  refetch: () => unknown;
};

/** One question with what can be chosen. */
export type HelpFiltrationStepItem = {
  key: HelpFiltrationQuestion;
  /** Pieces of the heading, each in a colour of the palette. */
  title: { text: string; color: string }[];
  hint?: string;
  /** Missing while they load. */
  questions: HelpFiltrationChoice[] | undefined;
  /** Only for choices that the server gives. */
  source?: Loading<unknown>;
  /** Several answers can stand side by side. */
  isMultiChoice?: boolean;
  /** The questions go on by themselves after an answer. */
  movesOn?: boolean;
  questionsSize: keyof typeof HelpFiltrationQuestionsSize;
  /** Draws the far end of each card. */
  customTitle?: (isChosen: boolean) => ReactNode;
};

const { MAIN, SUB } = HelpFiltrationQuestionsSize;
const single = { movesOn: true, questionsSize: MAIN };

const named = (source: Loading<NamedRecord[]>) => ({
  source,
  questions: source.data?.map(({ _id, name }) => ({ id: _id, title: localText(name) })),
});

export const mainProblemsStep = (categories: Loading<NamedRecord[]>): HelpFiltrationStepItem => ({
  ...named(categories),
  key: 'mainProblems',
  title: strings.helpFiltrationMainCategoriesTitle,
  hint: strings.chooseUpToTwo,
  isMultiChoice: true,
  questionsSize: MAIN,
});

export const subProblemsStep = (categories: Loading<NamedRecord[]>): HelpFiltrationStepItem => ({
  ...named(categories),
  key: 'subProblems',
  title: strings.helpFiltrationSubCategoriesTitle,
  hint: strings.chooseAllThatFit,
  isMultiChoice: true,
  questionsSize: SUB,
});

export const isDoctor = (id: string | number | undefined) => id === envConfig.TypesDoctorID;

/** Doctors, and all others as one choice. A kind that the service doesn't have isn't offered. */
export function HelpFiltrationDataStep4(types: Loading<NamedRecord[]>): HelpFiltrationStepItem {
  const idsOf = (wanted: boolean) =>
    types.data
      ?.map(({ _id }) => _id)
      .filter((id) => isDoctor(id) === wanted)
      .join(',') ?? '';
  const [doctor, therapist] = strings.helpFiltrationPreferChoice;
  const choices = [
    { ...doctor, id: idsOf(true) },
    { ...therapist, id: idsOf(false) },
  ];
  return {
    ...single,
    key: 'favoriteConsultant',
    title: strings.helpFiltrationConsultantPrefer,
    source: types,
    questions: types.data && choices.filter(({ id }) => id),
  };
}

export const HelpFiltrationDataStep5 = (): HelpFiltrationStepItem => ({
  ...single,
  key: 'consultantGender',
  title: strings.helpFiltrationConsultantGenderTitle,
  questions: strings.helpFiltrationGenderChoice,
});

export const languagesStep = (languages: Loading<NamedRecord[]>): HelpFiltrationStepItem => ({
  ...single,
  ...named(languages),
  key: 'appointmentsLanguage',
  title: strings.helpFiltrationLangTitle,
});

export const HelpFiltrationDataStep7 = (): HelpFiltrationStepItem => ({
  ...single,
  key: 'consultantExpertise',
  title: strings.helpFiltrationConsultantExperienceTitle,
  questions: strings.helpFiltrationExperienceChoice,
});

export const HelpFiltrationDataStep8 = (): HelpFiltrationStepItem => ({
  ...single,
  key: 'consultantType',
  title: strings.helpFiltrationConsultantTypeTitle,
  questions: strings.helpFiltrationTypeChoice,
});

const titleOf = ({ minPrice, maxPrice }: PriceRange) =>
  maxPrice === Number.MAX_SAFE_INTEGER
    ? strings.moreThan400(minPrice)
    : `${Math.round(maxPrice)} - ${Math.round(minPrice)}`;

/** Some clinics have prices of their own. */
export const pricesStep = (ranges: Loading<PriceRange[]>, own?: PriceRange[]): HelpFiltrationStepItem => ({
  ...single,
  key: 'yourBudget',
  title: strings.helpFiltrationConsultantBudgetTitle,
  source: ranges,
  questions: (own ?? ranges.data)
    ?.toSorted((one, other) => one.minPrice - other.minPrice)
    .map((range) => ({
      id: range._id,
      title: titleOf(range),
      value: [range.minPrice, range.maxPrice],
    })),
  customTitle: (isChosen) => (
    <AppIcon icon={sarIcon} size={13} variant={isChosen ? 'BlueBase' : 'GrayBase'} variantType="fill" />
  ),
});

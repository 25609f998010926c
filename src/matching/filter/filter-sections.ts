import { envConfig } from '@/foundation/env-config';
import { type FilterItem } from '@/foundation/store/slices/consultants-filters';
import { strings } from '@/foundation/strings';
import { capital } from '@/foundation/text';
import { localText } from '@/server/app-types';
import { type NamedRecord } from '@/server/consultants';

export type FilterParams = NonNullable<ReactNavigation.RootParamList['consultants-filter-screen']>;

export type FilterOption = { label: string; value: string };

export type FilterSection = {
  /** What it chooses. */
  type: FilterItem;
  title: string;
  options: FilterOption[];
  /** Goes on with the section before it. */
  noTitle?: boolean;
  /** The next one goes on with it. */
  noBorder?: boolean;
  isLoading?: boolean;
};

/** What the server offers. */
type FilterSources = {
  languages: NamedRecord[];
  types: NamedRecord[];
  subcategories: NamedRecord[];
  businessTypes: NamedRecord[] | undefined;
  /** Of the chosen types. */
  subtypes: { options: FilterOption[]; isLoading: boolean };
  hasPrices: boolean;
};

const asOption = ({ _id, name }: NamedRecord): FilterOption => ({ label: localText(name), value: _id });

const capitalized = ({ label, value }: FilterOption) => ({ label: capital(label), value });

/** Doctors, social workers, and all others as one choice. */
function typeOptions(types: NamedRecord[]): FilterOption[] {
  const known = [envConfig.TypesDoctorID, envConfig.TypesSocialWorkerID] as string[];
  const alone = known.flatMap((id) => types.find(({ _id }) => _id === id) ?? []);
  const others = types.filter(({ _id }) => !known.includes(_id)).map(({ _id }) => _id);
  return [
    ...alone.map(asOption).map(capitalized),
    ...(others.length ? [{ label: strings.psychologist, value: others.join(',') }] : []),
  ];
}

/** A clinic names its feelings in an order of its own. */
function feelings(all: NamedRecord[], { subCategories, selfDevelopment, promotion }: FilterParams) {
  const own = subCategories ? subCategories.flatMap((id) => all.find(({ _id }) => _id === id) ?? []) : all;
  const promoted = promotion?.query?.subcategories ?? [];
  return own.filter(
    ({ _id }) =>
      (!selfDevelopment || (envConfig.selfDevelopmentIds as readonly string[]).includes(_id)) &&
      (!promoted.length || promoted.includes(_id)),
  );
}

/** What can be chosen for the list that the patient came from. What that list has settled isn't asked. */
export function filterSections(sources: FilterSources, list: FilterParams): FilterSection[] {
  const { companyId, promotion } = list;
  const isClinic = Boolean(list.mainClinics || list.subClinics);
  const isCompany = Boolean(companyId);
  const sections: (FilterSection | false)[] = [
    !isCompany &&
      !promotion?.query?.minCost &&
      sources.hasPrices && { type: 'budget', title: strings.budget, options: [] },
    !isClinic && {
      type: 'speciality',
      title: strings.sessionType,
      options: [
        { label: strings.psychological, value: 'Psychological' },
        { label: strings.familyTherapy, value: 'Family Consultant' },
      ],
    },
    { type: 'language', title: strings.language, options: sources.languages.map(asOption) },
    {
      type: 'gender',
      title: strings.gender,
      options: [
        { label: strings.male, value: 'male' },
        { label: strings.female, value: 'female' },
      ],
    },
    !isClinic &&
      !promotion?.query?.typeIds?.length && {
        type: 'typeId',
        title: strings.typeOfConsultant,
        options: typeOptions(sources.types),
        noBorder: isCompany,
      },
    isCompany && {
      type: 'businessType',
      title: strings.typeOfConsultant,
      options: sources.businessTypes?.map(asOption) ?? [],
      noTitle: true,
    },
    { type: 'subTypes', title: strings.qualifications, ...sources.subtypes },
    {
      type: 'subcategory',
      title: strings.emotions,
      options: feelings(sources.subcategories, list).map(asOption),
      noBorder: true,
    },
  ];
  return sections.filter(
    (section) => section && (section.options.length || section.isLoading || section.type === 'budget'),
  ) as FilterSection[];
}

import { asList, asNumber, asRecord, asText, localText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { fetcher, fetchPage, usePagedQuery, useServerQuery } from '@/server/query';
import { type NamedRecord, readIds, readNames } from './consultant-record';

const getNames = async (address: string) => readNames((await http.get<unknown>(address)).data);

/** @deprecated Nothing uses it; take `useFindConsultantType`. */
export const getTypes = () => getNames('v2.0/api/consultant-type');
/** @deprecated Nothing uses it; take `useFindLangSettings`. */
export const getLanguages = () => getNames('v2.0/api/accepted-language');
export const getBusinessTypes = () => getNames('v2.0/api/consultants/business-types');

export const getSubcategories = (generalSymptoms?: boolean) =>
  getNames(`v2.0/api/sub-categories${generalSymptoms ? '?isGeneralSymptom=true' : ''}`);

/** `query` is empty, or names the types that the sub-types belong to. */
export const getSubtype = (query: string) =>
  getNames(`v2.0/api/consultant-type/consultant-sub-types${query}`);

/** Prices of one session. The range without an upper end has the largest whole number there. */
export type PriceRange = { _id: string; minPrice: number; maxPrice: number };

export function readPriceRange(value: unknown): PriceRange {
  const record = asRecord(value);
  return { ...readIds(record), minPrice: asNumber(record.minPrice), maxPrice: asNumber(record.maxPrice) };
}

export const getAppointmentPriceRangeApi = async () =>
  asList((await http.get<unknown>('v2.0/api/appointment-price-ranges')).data, readPriceRange);

type Select<Shown> = (records: NamedRecord[]) => Shown;

export const useSubcategories = <Shown = NamedRecord[]>(select?: Select<Shown>, generalSymptoms?: boolean) =>
  useServerQuery({
    queryKey: ['subcategories', generalSymptoms ? 'GP' : ''],
    queryFn: () => getSubcategories(generalSymptoms),
    select,
  });

export const useBusinessTypes = <Shown = NamedRecord[]>(select?: Select<Shown>) =>
  useServerQuery({ queryKey: ['businessTypes'], queryFn: getBusinessTypes, select });

const asOptions = (records: NamedRecord[]) =>
  records.map(({ _id, name }) => ({ label: localText(name), value: _id }));

/** The sub-types of some types, given as ids joined by ","; without ids, those of all types. */
export function useSubtypes(typeIds?: string | null) {
  const types = typeIds ? typeIds.split(',').map((id) => path`consultantTypeId=${id}`) : [];
  const query = types.length ? `?${types.join('&')}` : '';
  return useServerQuery({
    queryKey: ['consultant-sub-type', query],
    queryFn: () => getSubtype(query),
    select: asOptions,
  });
}

export const useAppointmentPriceRanges = () =>
  useServerQuery({ queryKey: ['AppointmentPriceRanges'], queryFn: getAppointmentPriceRangeApi });

export const useFindLangSettings = () =>
  useServerQuery({
    queryKey: ['accepted-languages'],
    queryFn: () => fetcher('v2.0/api/accepted-language'),
    select: readNames,
  });

export const useFindConsultantType = (enabled = true) =>
  useServerQuery({
    queryKey: ['consultant-types'],
    queryFn: () => fetcher('v2.0/api/consultant-type'),
    enabled,
    select: readNames,
  });

const readKeyword = (value: unknown) => ({
  ...readIds(asRecord(value)),
  value: asText(asRecord(value).value),
});

/** What others search for most. */
export const useSearchKeywords = () =>
  usePagedQuery({
    queryKey: ['search-keywords'],
    loadPage: (page) => fetchPage('v2.0/api/keywords', page, 40),
    shape: readKeyword,
  });

/** What brings people here, in a few words. */
export const useFinHelpFiltrationMainCategory = () =>
  useServerQuery({
    queryKey: ['main-categories'],
    queryFn: () => fetcher('v2.0/api/main-categories?ignoreLimit=true'),
    select: readNames,
  });

/** The sub-categories of some main categories; without any, those of all. */
export function useFinHelpFiltrationSubCategory(mainCategoriesId: (string | number)[]) {
  const mainCategories = mainCategoriesId.join(',') || undefined;
  return useServerQuery({
    queryKey: ['sub-categories', mainCategories],
    queryFn: () => fetcher('v2.0/api/sub-categories', { params: { mainCategories } }),
    select: readNames,
    // The key tells what the patient suffers from, and must not be stored.
    meta: { persist: false },
  });
}

import { asList, asNumber, asRecord, asText, localText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { keyOf, useCustomQuery, useScrollInfiniteQuery, useServerQuery } from '@/server/query';
import { type NamedRecord, readIds, readNames } from './consultant-record';

const getNames = async (address: string) => readNames((await http.get<unknown>(address)).data);

export const getTypes = () => getNames('v2.0/api/consultant-type');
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

export const subcategoriesKey = keyOf('subcategories');

export const useSubcategories = <Shown = NamedRecord[]>(select?: Select<Shown>, generalSymptoms?: boolean) =>
  useServerQuery({
    queryKey: subcategoriesKey(generalSymptoms ? 'GP' : ''),
    queryFn: () => getSubcategories(generalSymptoms),
    select,
  });

export const businessTypesKey = keyOf('businessTypes');

export const useBusinessTypes = <Shown = NamedRecord[]>(select?: Select<Shown>) =>
  useServerQuery({ queryKey: businessTypesKey(), queryFn: getBusinessTypes, select });

const asOptions = (records: NamedRecord[]) =>
  records.map(({ _id, name }) => ({ label: localText(name), value: _id }));

export const subtypesKey = keyOf('consultant-sub-type');

/** The sub-types of some types, given as ids joined by ","; of all types without any. */
export function useSubtypes(typeIds?: string | null) {
  const types = typeIds ? typeIds.split(',').map((id) => path`consultantTypeId=${id}`) : [];
  const query = types.length ? `?${types.join('&')}` : '';
  return useServerQuery({
    queryKey: subtypesKey(query),
    queryFn: () => getSubtype(query),
    select: asOptions,
  });
}

export const appointmentPriceRangesKey = keyOf('AppointmentPriceRanges');

export const useAppointmentPriceRanges = () =>
  useServerQuery({ queryKey: appointmentPriceRangesKey(), queryFn: getAppointmentPriceRangeApi });

export const useFindLangSettings = () =>
  useCustomQuery({ url: 'v2.0/api/accepted-language', option: { select: readNames } });

export const useFindConsultantType = (enabled = true) =>
  useCustomQuery({ url: 'v2.0/api/consultant-type', enabled, option: { select: readNames } });

const readKeyword = (value: unknown) => ({
  ...readIds(asRecord(value)),
  value: asText(asRecord(value).value),
});

/** What others search for most. */
export const useSearchKeywords = () =>
  useScrollInfiniteQuery({ url: 'v2.0/api/keywords', limit: 40, shape: readKeyword });

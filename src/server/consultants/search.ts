import { http } from '@/server/client';
import { readPage } from '@/server/app-types/read-page';
import { keyOf, type PageEnvelope } from '@/server/query';
import { type ConsultantRecord, readConsultant } from './consultant-record';
import { searchConsultants } from './lists';
import { type ConsultantRequest, consultantSearchParams } from './search-params';
import { type SearchSelection, type ConsultantListPage, type SortChoice } from './search-types';

const version3 = { apiversion: 'v3' };

const withPlaces = ({
  data,
  ...page
}: PageEnvelope<ConsultantRecord> & { data: ConsultantRecord[] }): ConsultantListPage => ({
  ...page,
  data: data.map((consultant, indexForAnimation) => ({ ...consultant, indexForAnimation })),
});

async function getPage(address: string, params: object) {
  const { data } = await http.get<unknown>(address, { params, headers: version3 });
  return withPlaces(readPage(data, readConsultant));
}

export const searchConsultantsKey = keyOf('search-consultants');

/** A page of those whose name holds the text. */
export const getFoundConsultants = async (name: string, page: number) =>
  withPlaces(await searchConsultants(name, page));

/** A page of the general search. */
export const getPaginatedConsultants = (request: ConsultantRequest) =>
  getPage('v2.0/api/consultants/search', consultantSearchParams(request));

/** The couples' search has other upper bounds. This gives one for each highest price that can be chosen. */
const highestCost: Record<number, number> = { 75: 100, 100: 250, 250: 350, 400: 2000 };

const joined = (ids: string[] | undefined) => (ids?.length ? ids.join(',') : undefined);

export const coupleTherapyConsultantsKey = keyOf('coupleTherapyConsaltant');

/**
 * Consultants who hold sessions for two.
 * @deprecated Nothing uses it; take `getPaginatedConsultants`.
 */
export function getPaginatedCoupleTherapyConsultants(
  page: number,
  name?: string,
  sortBy?: SortChoice | null,
  subcategory?: string | null,
  selection?: SearchSelection | null,
) {
  const { budget = [] } = selection ?? {};
  return getPage('api/consultants/types', {
    canShareCallLink: 'true',
    page,
    limit: 10,
    name: name || undefined,
    sortByCost: sortBy?.cost || undefined,
    sortByRate: sortBy?.rate || undefined,
    subcategory: subcategory || undefined,
    acceptedLanguage: selection?.language || undefined,
    speciality: selection?.speciality || undefined,
    types: selection?.typeId || undefined,
    subTypeId: selection?.subTypeId || undefined,
    subcategories: joined(selection?.subcategory),
    min_cost: budget.length ? Math.min(...budget) : undefined,
    max_cost: budget.length ? highestCost[Math.max(...budget)] : undefined,
    gender: selection?.gender || undefined,
  });
}

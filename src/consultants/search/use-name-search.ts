import { useLang } from '@/foundation/language';
import { useAppSelector } from '@/foundation/store';
import { type PageEnvelope, usePagedQuery } from '@/server/query';
import { asSearchItem } from './display';
import { getPaginatedCoupleTherapyConsultants, getFoundConsultants } from './requests';
import { type PagedConsultant, type SortChoice } from './search-types';

const nextPage = ({ page, pageCount }: PageEnvelope) =>
  Number(page) < Number(pageCount) ? Number(page) + 1 : undefined;

/** Consultants by a part of their name; all of them for an empty text. */
export function useSearchConsultants(text: string) {
  const language = useLang();
  return usePagedQuery({
    queryKey: ['search-consultants', text],
    loadPage: (page) => getFoundConsultants(text, page),
    nextPage,
    shape: (consultant: PagedConsultant) => asSearchItem(consultant, language, 'short'),
  });
}

/** Consultants who hold sessions for two, as the older request lists them. */
export function useCoupleTherapyConsultants(
  name?: string,
  sortBy?: SortChoice | null,
  subcategory?: string | null,
) {
  const language = useLang();
  const selection = useAppSelector(({ consultantsFilters }) =>
    consultantsFilters.filterNow ? consultantsFilters.selectedItems : null,
  );
  return usePagedQuery({
    queryKey: ['coupleTherapyConsaltant', name, sortBy, subcategory, selection],
    loadPage: (page) => getPaginatedCoupleTherapyConsultants(page, name, sortBy, subcategory, selection),
    nextPage,
    shape: (consultant: PagedConsultant) => asSearchItem(consultant, language, 'long'),
  });
}

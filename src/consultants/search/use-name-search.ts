import { useLang } from '@/foundation/language';
import { useAppSelector } from '@/foundation/store';
import { appliedSelection } from '@/foundation/store/slices/consultants-filters';
import { pageAfter, usePagedQuery } from '@/server/query';
import { asSearchItem } from '@/shared/consultant-card/card-item';
import {
  coupleTherapyConsultantsKey,
  getFoundConsultants,
  getPaginatedCoupleTherapyConsultants,
  type PagedConsultant,
  searchConsultantsKey,
  type SortChoice,
} from '@/server/consultants';

/** Consultants by a part of their name; all of them for an empty text. */
export function useSearchConsultants(text: string) {
  const language = useLang();
  return usePagedQuery({
    queryKey: searchConsultantsKey(text),
    loadPage: (page) => getFoundConsultants(text, page),
    nextPage: pageAfter('pageCount'),
    shape: (consultant: PagedConsultant) => asSearchItem(consultant, language, 'short'),
  });
}

/**
 * Consultants who hold sessions for two, as the older request lists them.
 * @deprecated Nothing uses it; take `useConsultants`.
 */
export function useCoupleTherapyConsultants(
  name?: string,
  sortBy?: SortChoice | null,
  subcategory?: string | null,
) {
  const language = useLang();
  const selection = useAppSelector(appliedSelection);
  return usePagedQuery({
    queryKey: coupleTherapyConsultantsKey(name, sortBy, subcategory, selection),
    loadPage: (page) => getPaginatedCoupleTherapyConsultants(page, name, sortBy, subcategory, selection),
    nextPage: pageAfter('pageCount'),
    shape: (consultant: PagedConsultant) => asSearchItem(consultant, language, 'long'),
  });
}

import { useLang } from '@/foundation/language';
import { getPaginatedConsultants } from '@/server/consultants/search';
import { useMemberOffer } from '@/server/membership';
import { extendResult, usePagedQuery } from '@/server/query';
import { finishItems } from '@/shared/consultant-card/card-item';

/** The specialists who take part in the membership, in the server's order and without the filters of other lists. */
export function useHalvioPlusConsultants(search?: string) {
  const language = useLang();
  const member = useMemberOffer();
  const result = usePagedQuery({
    queryKey: ['halvio-plus-consultants', search],
    loadPage: (page) =>
      getPaginatedConsultants({ page, limit: 20, name: search, isHalvioPlusConsultants: true }),
  });
  return extendResult(result, { data: result.data && finishItems(result.data, language, member) });
}

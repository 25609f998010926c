import { type PageEnvelope } from '@/server/query';

/** The page after the last one, as long as there is one. The server may write its numbers as texts. */
export const pageAfter =
  (count: 'pageCount' | 'pageNumber') =>
  (last: PageEnvelope): number | undefined =>
    Number(last.page) < Number(last[count]) ? Number(last.page) + 1 : undefined;

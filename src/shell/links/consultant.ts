import { type ConsultantRecord, getConsultantWithStories } from '@/server/consultants';
import { queryClient, queryKey } from '@/server/query';

/** The entry that the consultant's profile reads. */
const keyOf = (id: string) => queryKey('consultant', id);

export const consultantInCache = (id: string) => queryClient.getQueryData<ConsultantRecord>(keyOf(id));

/** Asks once and at once: whoever waits for the profile hears of a missing connection instead of waiting for it. */
export const fetchConsultant = (id: string) =>
  queryClient.fetchQuery({
    queryKey: keyOf(id),
    queryFn: () => getConsultantWithStories(id),
    retry: false,
    networkMode: 'always',
  });

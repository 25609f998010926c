import { type InfiniteData } from '@tanstack/react-query';
import { store } from '@/foundation/store';
import { asList, asRecord } from '@/server/app-types';
import { http, path } from '@/server/client';
import { type ConsultantRecord } from '@/server/consultants';
import { queryClient } from '@/server/query';

type CachedPage = { data: ConsultantRecord[] };

/** The lists that are loaded learn of the reminder, so that a row which comes back still shows it. */
function markInLists(consultantId: string) {
  const isMeant = (consultant?: ConsultantRecord) => consultant?._id === consultantId;
  for (const { queryKey, state } of queryClient.getQueryCache().findAll()) {
    const list = state.data as InfiniteData<CachedPage> | undefined;
    if (!Array.isArray(list?.pages)) continue;
    const pages = list.pages.map((page) =>
      Array.isArray(page.data) && page.data.some(isMeant)
        ? { ...page, data: page.data.map((one) => (isMeant(one) ? { ...one, subscribed: true } : one)) }
        : page,
    );
    if (pages.every((page, at) => page === list.pages[at])) continue;
    queryClient.setQueryData(queryKey, { ...list, pages }, { updatedAt: state.dataUpdatedAt });
  }
}

/** Asks the server to tell the patient when the consultant has time again. True when it will. */
export async function setReminder(consultantId: string) {
  const { data } = await http.put<unknown>(path`api/consultants/subscribe?consultantId=${consultantId}`);
  const patientId = store.getState().auth.user?.user?.id;
  const isSet = asList(asRecord(data).patients, (id) => id).includes(patientId);
  if (isSet) markInLists(consultantId);
  return isSet;
}

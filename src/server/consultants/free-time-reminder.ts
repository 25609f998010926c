import { patientId } from '@/foundation/here';
import { asList, asRecord } from '@/server/app-types';
import { http, path } from '@/server/client';
import { queryClient } from '@/server/query';
import { type ConsultantRecord } from './consultant-record';
import { getInfiniteCachedData, setInfiniteCachedData } from '@/ui-kit/cache-editing';

/** Marks the reminder in the loaded lists too, so that a row which is drawn again still shows it. */
function markInLists(consultantId: string) {
  const isMeant = ({ _id }: ConsultantRecord) => _id === consultantId;
  for (const { queryKey, state } of queryClient.getQueryCache().findAll()) {
    if (!Array.isArray((state.data as { pages?: unknown } | undefined)?.pages)) continue;
    const { cachedData, cachedPages = [] } = getInfiniteCachedData<ConsultantRecord>({
      queryClient,
      queryKey,
    });
    if (!cachedPages.flat().some(isMeant)) continue;
    const marked = cachedPages.map((page) =>
      page.map((one) => (isMeant(one) ? { ...one, subscribed: true } : one)),
    );
    setInfiniteCachedData({ queryClient, queryKey, cachedData, cachedPages: marked });
  }
}

/** Asks the server to tell the patient when the consultant has time again. True when it will. */
export async function setReminder(consultantId: string) {
  const { data } = await http.put<unknown>(path`api/consultants/subscribe?consultantId=${consultantId}`);
  const isSet = asList(asRecord(data).patients, (id) => id).includes(patientId());
  if (isSet) markInLists(consultantId);
  return isSet;
}

import { useEffect } from 'react';
import { medicalReportsKey } from '@/server/medical';
import { queryClient } from '@/server/query';

/** Rows come and go while somebody scrolls; once is enough for each. */
const known = new Set<string | undefined>();

/** A medical report that is no longer there shows nothing, and the list of reports is fetched anew. */
export function WithdrawnReport({ messageKey }: { messageKey?: string }) {
  useEffect(() => {
    if (known.has(messageKey)) return;
    known.add(messageKey);
    void queryClient.invalidateQueries({ queryKey: [medicalReportsKey.root] });
    queryClient.removeQueries({ queryKey: [medicalReportsKey.root] });
  }, [messageKey]);
  return null;
}

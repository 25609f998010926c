import { useEffect, useState } from 'react';
import { useAfter } from '@/foundation/here';
import { extendResult, keyOf, queryClient, useServerQuery } from '@/server/query';
import { withNumbers } from '../query/page-envelope';
import { getPaginatedConsultants } from './search';
import { type ConsultantRequest } from './search-params';

const consultantsCountKey = keyOf('consultants-count');

/** Milliseconds without a change, after which the count is asked for: several ticks in a row make one request. */
const PAUSE = 200;

function useSettled<Value>(value: Value) {
  const [settled, setSettled] = useState(value);
  useAfter(PAUSE, () => setSettled(value), [value]);
  return settled;
}

/**
 * How many consultants a selection would leave. Without a selection no request is sent. The next visit asks again, and
 * no answer is stored: its key tells what the patient suffers from.
 */
export function useGetConsultantsCount({ selection, ...list }: ConsultantRequest) {
  const settled = useSettled(selection);
  const request = { ...list, selection: settled };
  const result = useServerQuery({
    queryKey: consultantsCountKey(request),
    queryFn: async () =>
      withNumbers(await getPaginatedConsultants({ ...request, page: 1, limit: 1 })).totalCount,
    enabled: Boolean(settled),
    meta: { persist: false },
  });
  useEffect(() => () => queryClient.removeQueries({ queryKey: consultantsCountKey(), type: 'inactive' }), []);
  const isIdle = !selection;
  const isBehind = settled !== selection;
  return extendResult(result, {
    isIdle,
    get data() {
      return isBehind ? undefined : result.data;
    },
    get isLoading() {
      return !isIdle && (isBehind || (result.isPending && !result.isPaused));
    },
  });
}

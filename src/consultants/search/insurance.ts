import { useClock } from '@/foundation/clock';
import { useAppSelector } from '@/foundation/store';
import { useUserId } from '@/server/account';
import { useInsuranceList as usePolicies } from '@/server/insurance';
import { extendResult } from '@/server/query';
import { checkIfUserLessThan18year } from '@/server/session';

export { useInsuranceEligibility } from '@/server/insurance';

/**
 * The patient's linked policies. A guest has none, and nobody asks. Screens that only want to know of a policy leave
 * `retryOnMount` out and take what is cached.
 */
export function useInsuranceList(onError?: (failure: Error) => void, enabled = true, retryOnMount = true) {
  const isPatient = Boolean(useUserId());
  const result = usePolicies({ onError, enabled: enabled && isPatient, retryOnMount });
  return extendResult(result, { isIdle: !enabled });
}

/** False only for a patient whose birth date says so. */
export function useIsAdult() {
  const user = useAppSelector((state) => state.auth.user?.user);
  return useClock(
    () => !checkIfUserLessThan18year(user?.date_of_birth, user?.nationalId, user?.isYaqeenVerified),
  );
}

import { useClock } from '@/foundation/clock';
import { useUserId } from '@/foundation/here';
import { useAppSelector } from '@/foundation/store';
import { useInsuranceList } from '@/server/insurance';
import { checkIfUserLessThan18year } from '@/server/session';

/**
 * The patient's linked policies; a guest has none, and no request is sent. With `retryOnMount: false` a screen takes what
 * is cached.
 */
export function usePolicies({ enabled = true, retryOnMount = true } = {}) {
  const isPatient = Boolean(useUserId());
  return useInsuranceList({ enabled: enabled && isPatient, retryOnMount });
}

/** False only for a patient whose birth date says so. */
export function useIsAdult() {
  const user = useAppSelector((state) => state.auth.user?.user);
  return useClock(
    () => !checkIfUserLessThan18year(user?.date_of_birth, user?.nationalId, user?.isYaqeenVerified),
  );
}

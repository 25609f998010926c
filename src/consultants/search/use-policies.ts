import { useUserId } from '@/foundation/here';
import { useInsuranceList } from '@/server/insurance';

/**
 * The patient's linked policies; a guest has none, and no request is sent. With `retryOnMount: false` a screen takes what
 * is cached.
 */
export function usePolicies({ enabled = true, retryOnMount = true } = {}) {
  const isPatient = Boolean(useUserId());
  return useInsuranceList({ enabled: enabled && isPatient, retryOnMount });
}

import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';
import { useInsuranceEligibility, useInsuranceList } from '@/consultants/search';
import { useMemberOffer } from '@/consultants/search/membership';

const nothing = () => {};

/** Who pays for this patient's sessions, as far as a list can be limited to it. */
export function useOwnCover() {
  const params = (use(NavigationRouteContext)?.params ?? {}) as { insuranceData?: unknown };
  // A list that was opened for a policy is limited to it already.
  const policies = useInsuranceList(nothing, !params.insuranceData, false);
  const [policy] = (!params.insuranceData && policies.data) || [];
  const { isError: isRefused } = useInsuranceEligibility(policy?._id, false);
  const { hasFreeSession } = useMemberOffer();
  return {
    isKnown: Boolean(policies.data) || !policies.isFetching,
    hasPolicy: Boolean(policy) && !isRefused,
    hasFreeSession,
  };
}

import { type InfiniteData } from '@tanstack/react-query';
import { envConfig } from '@/foundation/env-config';
import { navigate } from '@/foundation/navigation';
import { DEEP_LINKING_SCREENS } from '@/foundation/navigation/deep-linking-screens';
import { useAppDispatch } from '@/foundation/store';
import { setDeepLinkingScreen } from '@/foundation/store/slices/utils';
import { useNoLoginUser } from '@/server/account';
import { BannersNavigationType } from '@/server/app-types';
import { insuranceListKey, type InsurancePolicyRecord } from '@/server/insurance';
import { type PageEnvelope, queryClient } from '@/server/query';
import { useIsAdult } from '@/shared/own-identity';

/** The policy that the patient has saved, as far as this device knows. */
function savedPolicy() {
  const key = insuranceListKey();
  const saved = queryClient.getQueryData<InfiniteData<PageEnvelope<InsurancePolicyRecord>>>(key);
  return saved?.pages[0]?.data?.[0];
}

/** Where banners lead that offer a service and name no record, by their type. */
export function useServiceTargets(): Partial<Record<string, () => void>> {
  const dispatch = useAppDispatch();
  const isGuest = useNoLoginUser();
  const adult = useIsAdult();

  const openInsurance = () => {
    const policy = isGuest ? undefined : savedPolicy();
    const isCovered = (envConfig.insuranceCompanies as readonly string[]).includes(
      policy?.insuranceCompanyName ?? '',
    );
    if (!policy || !isCovered) return navigate('insurance-list-screen');
    navigate('new-consultants-screen', {
      insuranceData: { coversInsurance: 'true', cchi: policy._id, adult },
    });
  };

  const { InstantAppointment, PatientReferral, ConsultantPackadge, Insurance, Ziridu } =
    BannersNavigationType;
  return {
    [InstantAppointment]: () => dispatch(setDeepLinkingScreen(DEEP_LINKING_SCREENS.instance)),
    [PatientReferral]: () => navigate('invite_friend'),
    [ConsultantPackadge]: () => navigate('new-consultants-screen', { canHavePackageAppointments: true }),
    [Insurance]: openInsurance,
    [Ziridu]: () => navigate('ziriduMedicalTestPackage'),
  };
}

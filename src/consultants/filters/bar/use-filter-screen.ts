import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';
import { navigate } from '@/foundation/navigation';

type ListParams = NonNullable<ReactNavigation.RootParamList['new-consultants-screen']>;

interface Given {
  AllowBack?: unknown;
  selfDevelopment?: unknown;
  promotion?: ListParams['promotion'];
}

/** Opens all filters, for the kind of list that this screen shows. */
export function useFilterScreen({ AllowBack, selfDevelopment, promotion }: Given) {
  const route = use(NavigationRouteContext);
  const params = (route?.params ?? {}) as ListParams;
  return () => {
    const { transferredAppointmentId, companyId, mainClinics, subClinics, consultantTypeIds, clinicName } =
      params;
    const { clinicColor, subCategories, isEmployee, insuranceData } = params;
    navigate('consultants-filter-screen', {
      // Without it the patient would come back to book and pay a second session.
      transferredAppointmentId,
      companyId,
      mainClinics,
      subClinics,
      consultantTypeIds,
      clinicName,
      clinicColor,
      subCategories,
      isEmployee,
      insuranceData,
      AllowBack,
      selfDevelopment,
      promotion,
      isCoupleTherapyScreen: route?.name === 'coupleTherapy-consultants',
    });
  };
}

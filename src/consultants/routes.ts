import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type ConsultantsRoutes = {
  'new-consultants-screen':
    | {
        isCompanyConsultants?: boolean;
        companyId?: string;
        isEmployee?: boolean;
        organizationId?: string;
        insuranceData?: unknown;
        promotion?: unknown;
        subClinics?: unknown;
        consultantTypeIds?: unknown;
        clinicName?: string;
        clinicColor?: string;
        subCategories?: unknown;
        isOffer50Discount?: boolean;
        canHavePackageAppointments?: boolean;
        hideSegments?: boolean;
        hideTabs?: boolean;
        selfDevelopment?: unknown;
        mainClinics?: unknown;
      }
    | undefined;
  'coupleTherapy-consultants': undefined;
  therapists: undefined;
  'consultants-filter-screen':
    | {
        mainClinics?: unknown;
        subClinics?: unknown;
        transferredAppointmentId?: string;
        companyId?: string;
        AllowBack?: unknown;
        selfDevelopment?: unknown;
        promotion?: unknown;
        isCoupleTherapyScreen?: boolean;
        consultantTypeIds?: unknown;
        clinicName?: string;
        clinicColor?: string;
        subCategories?: unknown;
        isEmployee?: boolean;
        insuranceData?: unknown;
      }
    | undefined;
};

export const consultantsScreens = defineScreens<ConsultantsRoutes>({
  'new-consultants-screen': LaterScreen,
  'coupleTherapy-consultants': LaterScreen,
  therapists: LaterScreen,
  'consultants-filter-screen': LaterScreen,
});

import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';
import type { InsuranceData } from '@/server/consultants';

/** What a list was opened for, handed on to the filter screen and back. */
type ListParams = {
  transferredAppointmentId?: string;
  companyId?: string;
  isCompanyConsultants?: boolean;
  /** Its members have prices of their own. */
  organizationId?: string;
  hideSegments?: boolean;
  isEmployee?: boolean;
  insuranceData?: InsuranceData;
  promotion?: {
    _id: string;
    /** What it is about. The filter offers nothing that it has settled. */
    query?: { subcategories?: string[]; typeIds?: string[]; minCost?: number };
  };
  selfDevelopment?: unknown;
  /** With one of these two ids the list is a clinic's. */
  mainClinics?: string;
  subClinics?: string;
  consultantTypeIds?: string[];
  subCategories?: string[];
  clinicName?: string;
  clinicColor?: string;
  hideTabs?: boolean;
  isOffer50Discount?: boolean;
  canHavePackageAppointments?: boolean;
};

export type ConsultantsRoutes = {
  'new-consultants-screen': ListParams | undefined;
  'coupleTherapy-consultants': undefined;
  therapists: undefined;
  'consultants-filter-screen':
    (ListParams & { AllowBack?: unknown; isCoupleTherapyScreen?: boolean }) | undefined;
};

export const consultantsScreens = defineScreens<ConsultantsRoutes>({
  'new-consultants-screen': lazy(() => import('./ConsultantsScreen')),
  'coupleTherapy-consultants': lazy(() => import('./CoupleTherapyScreen')),
  therapists: lazy(() => import('./ConsultantsSearchScreen')),
  'consultants-filter-screen': lazy(() => import('@/matching/filter/ConsultantsFilterScreen')),
});

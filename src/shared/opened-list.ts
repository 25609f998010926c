import { type SearchInsurance } from '@/server/consultants';
import { type ConsultantRequest } from '@/server/consultants/search-params';

/** What a list of specialists was opened for. The filter screen gets it and hands it back. */
export type OpenedList = {
  transferredAppointmentId?: string;
  companyId?: string;
  isCompanyConsultants?: boolean;
  /** Its members have prices of their own. */
  organizationId?: string;
  hideSegments?: boolean;
  isEmployee?: boolean;
  insuranceData?: SearchInsurance;
  promotion?: {
    _id: string;
    /** What the promotion is about. The filter offers nothing that this has fixed already. */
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
  /** Set by the screen of couples' specialists. */
  isCoupleTherapyScreen?: boolean;
};

/** What is needed to open a clinic's list again. */
export type ClinicOfList = Pick<
  OpenedList,
  'subCategories' | 'subClinics' | 'mainClinics' | 'consultantTypeIds' | 'clinicName' | 'clinicColor'
>;

/** What both the list and the count on the filter screen ask for, whatever the patient chooses. */
export const searchOf = (opened: OpenedList): ConsultantRequest => ({
  isCompanyConsultants: Boolean(opened.isCompanyConsultants || opened.companyId),
  isOffer50Discount: Boolean(opened.isOffer50Discount),
  selfDevelopment: Boolean(opened.selfDevelopment),
  isCoupleTherapy: Boolean(opened.isCoupleTherapyScreen),
  promotionId: opened.promotion?._id,
  subClinics: opened.subClinics,
  mainClinics: opened.mainClinics,
  hideTabs: opened.hideTabs,
  canHavePackageAppointments: opened.canHavePackageAppointments,
  isEmployee: opened.isEmployee,
  insuranceData: opened.insuranceData,
});

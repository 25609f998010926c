import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';
import { type InsuranceData, type InsuranceMedicalService } from '@/server/insurance';
import { type InsurerAnswer } from './request/request-status';

/** Opens checkout for a new insured session. Gives the sentence that the form shows, or nothing when it has opened. */
export type GoToPaymentScreen = (
  service: InsuranceMedicalService,
  answers: InsuranceData,
) => Promise<string | undefined>;

export type InsuranceRoutes = {
  'insurance-list-screen': undefined;
  'add-insurance-screen': undefined;
  'approvals-screen': undefined;
  'eligibility-screen':
    | {
        /** The policy to check again. */
        insuranceId: string;
        maritalStatus?: string;
        job?: string;
      }
    | undefined;
  insuranceRequestStatus:
    | {
        appointmentId?: string;
        duration?: number;
        /** When the session starts: a moment, or a day. */
        date?: string | number;
        insurancePreAuthRequestStatus?: string | null;
        insurancePreAuthRequestRejectionReason?: string | null;
        /** The patient's share, when it has just been paid. */
        cost?: number;
      }
    | undefined;
  ChiefComplain:
    | {
        /** A session that is booked already, for which the form itself asks the insurer. */
        appointmentId?: string;
        /** Straight after paying there can be no earlier request to look for. */
        isJustPaid?: boolean;
        /** Receives what the insurer says by now, also when it was asked before. */
        onSuccessCallBack?: (answer: InsurerAnswer) => void;
        /** The service of a new session. */
        medicalService?: InsuranceMedicalService;
        goToPaymentScreen?: GoToPaymentScreen;
      }
    | undefined;
};

export const insuranceScreens = defineScreens<InsuranceRoutes>({
  'insurance-list-screen': lazy(() => import('./policies/InsuranceListScreen')),
  'add-insurance-screen': lazy(() => import('./entry/AddInsuranceScreen')),
  'approvals-screen': lazy(() => import('./approvals/ApprovalsScreen')),
  'eligibility-screen': lazy(() => import('./link/EligibilityScreen')),
  insuranceRequestStatus: lazy(() => import('./request/InsuranceRequestStatusPage')),
  ChiefComplain: lazy(() => import('./request/ChiefComplainScreen')),
});

import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type InsuranceRoutes = {
  'insurance-list-screen': undefined;
  insuranceRequestStatus:
    | {
        appointmentId?: string;
        duration?: number;
        /** When the session starts: a moment, or a day. */
        date?: string | number;
        insurancePreAuthRequestStatus?: unknown;
        insurancePreAuthRequestRejectionReason?: unknown;
        cost?: number;
      }
    | undefined;
  ChiefComplain:
    | {
        appointmentId?: string;
        onSuccessCallBack?: (...args: never[]) => void;
        medicalService?: unknown;
        goToPaymentScreen?: (...args: never[]) => void;
      }
    | undefined;
};

export const insuranceScreens = defineScreens<InsuranceRoutes>({
  'insurance-list-screen': LaterScreen,
  insuranceRequestStatus: LaterScreen,
  ChiefComplain: LaterScreen,
});

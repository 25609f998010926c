import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type CheckoutRoutes = {
  'payment-screen':
    | {
        price?: number;
        slot?: unknown;
        consultant?: unknown;
        duration?: number;
        insuranceData?: unknown;
        selectedPackage?: unknown;
        program?: unknown;
        isHalvioPlus?: boolean;
        halvioPlusItem?: unknown;
        isInsuranceInstant?: boolean;
        insuranceMedicalService?: unknown;
        isInstant?: boolean;
        durationId?: string;
        gender?: string;
        consultantType?: unknown;
        counselingType?: unknown;
        sessionMethods?: unknown;
        selectedSubcategories?: unknown;
        appointmentId?: string;
        programTreatmentPlanId?: string;
        course?: unknown;
        isZiridu?: boolean;
        ziriduData?: unknown;
        detailsText?: string;
        tag?: string;
        instantTestsDiscount?: unknown;
        isPaid?: boolean;
        transferredAppointment?: unknown;
        consultantTreatmentPlan?: unknown;
        isOfferExpired?: boolean;
        organizationId?: string;
        isGoldenWarranty?: boolean;
        isInsuranceAppointment?: boolean;
      }
    | undefined;
};

export const checkoutScreens = defineScreens<CheckoutRoutes>({
  'payment-screen': LaterScreen,
});

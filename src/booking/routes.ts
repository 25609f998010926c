import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type BookingRoutes = {
  'instant-consultants-screen':
    | {
        isInstantOfferEligible?: boolean;
      }
    | undefined;
  'booking-success-screen':
    | {
        price?: number;
        title?: string;
        appointmentId?: string;
        appointmentTime?: unknown;
        course?: unknown;
        isFreeScheduled?: boolean;
        subtitle?: string;
        appointmentsCount?: number;
        isHalvioPlusSubscribrd?: boolean;
        isRefundRequest?: boolean;
        isTransferred?: boolean;
        dateLabel?: string;
        programId?: string;
        programName?: string;
        mileStonesLabel?: string;
        programSubscriptionId?: string;
        ziriduData?: unknown;
        event?: unknown;
      }
    | undefined;
};

export const bookingScreens = defineScreens<BookingRoutes>({
  'instant-consultants-screen': LaterScreen,
  'booking-success-screen': LaterScreen,
});

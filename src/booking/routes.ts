import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';
import { type EventPurchase, type LaboratoryPurchase } from '@/shared/purchase';

/** Each purchase or request fills in its own fields. */
export type BookingSuccessParams = {
  title?: string;
  subtitle?: string;
  /** Paid in riyals; 0 when nothing was paid now. */
  price?: number;
  appointmentId?: string;
  /** Sessions bought together. */
  appointmentsCount?: number;
  /** The day and time of the session as they are to be read. */
  appointmentTime?: string;
  /** Whom the session is for, as it is to be read. Missing if it is the patient's own. */
  forWhom?: string;
  isTransferred?: boolean;
  isFreeScheduled?: boolean;
  isHalvioPlusSubscribrd?: boolean;

  programId?: string;
  programName?: string;
  programSubscriptionId?: string;
  mileStonesLabel?: string;
  dateLabel?: string;

  event?: EventPurchase['event'];
  course?: { _id: string; title: string; videoCounts?: number; consultants?: unknown[] };
  ziriduData?: LaboratoryPurchase['ziriduData'];
  isRefundRequest?: boolean;

  isPrescription?: boolean;
  latitude?: number;
  longitude?: number;
  storeAddress?: string;
  orderNo?: string;

  isInstant?: boolean;
  consultantType?: string;
  counselingType?: string;
};

export type BookingRoutes = {
  'instant-consultants-screen': { isInstantOfferEligible?: boolean } | undefined;
  'booking-success-screen': BookingSuccessParams;
};

/** Checkout has it loaded before the bank answers: until it is drawn, the way back leads past the good news. */
export const BookingSuccess = lazy(() => import('./success/AppointmentBookingSuccessScreen'));

export const bookingScreens = defineScreens<BookingRoutes>({
  'instant-consultants-screen': lazy(() => import('./instant/InstantConsultScreen')),
  'booking-success-screen': BookingSuccess,
});

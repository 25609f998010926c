import { asRecord, asText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { postPayment } from '@/server/payments/post-payment';
import {
  type CoursePaymentRequest,
  type EventSubscriptionRequest,
  type InstantBookingRequest,
  type InsuranceFollowUpPaymentRequest,
  type InsuranceInstantRequest,
  type PlusSubscriptionRequest,
  type ProgramBookingRequest,
  readQuote,
  type ScheduledBookingRequest,
  type ZiriduOrderRequest,
} from './records';

const APPOINTMENTS = 'api/appointments-v3';

type Session = {
  /** An appointment that a consultant holds for the patient. */
  heldAppointmentId?: string;
};

export function bookScheduledAppointment(body: ScheduledBookingRequest, { heldAppointmentId }: Session = {}) {
  if (heldAppointmentId)
    return postPayment(APPOINTMENTS + path`/delegations/${heldAppointmentId}/accept`, body);
  return postPayment(body.appointmentId ? `${APPOINTMENTS}/transfer` : APPOINTMENTS, body);
}

export const bookProgramAppointment = (body: ProgramBookingRequest) => postPayment(APPOINTMENTS, body);
export const bookInstantAppointment = (body: InstantBookingRequest) => postPayment(APPOINTMENTS, body);
export const bookInsuranceInstant = (body: InsuranceInstantRequest) => postPayment(APPOINTMENTS, body);

export const bookInsuranceAppointment = (body: InsuranceFollowUpPaymentRequest) =>
  postPayment(`${APPOINTMENTS}/insurance/follow-up/pay`, body);

export const bookZiriduTest = (body: ZiriduOrderRequest) =>
  postPayment(body.order ? 'api/ziridu/orders/accept-delegation' : 'api/ziridu/orders', body);

export const subscribeToEvent = (body: EventSubscriptionRequest) =>
  postPayment('api/events/subscribe', body, 'v5');
export const payForCourse = (body: CoursePaymentRequest) => postPayment('api/courses/pay', body, 'v3');
export const subscribeToHalvioPlus = (body: PlusSubscriptionRequest) =>
  postPayment('api/halvio-plus', body, 'v4');

/** What a promo code is for, beside the code itself. */
export type QuoteQuery = {
  promocode: string;
  eventId?: string;
  duration?: number;
  consultantId?: string;
  consultantType?: string;
  instantAppointmentTag?: string;
};

export const getCostQuote = async (params: QuoteQuery) =>
  readQuote(
    (await http.get<unknown>('api/appointments/cost', { params, headers: { apiversion: 'v3' } })).data,
  );

/** The first appointment that the patient has ever paid for; empty before. */
export const getFirstPaidAppointment = async () =>
  asText(asRecord((await http.get<unknown>('api/first-paid-appointment')).data).firstPaidAppointment);

import { asRecord, asText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { PurchaseFailure } from './purchase-failure';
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

/** Buys something, once: no purchase is ever repeated by itself. Gives the reply's body, for `readPurchase`. */
async function buy(address: string, body: object, apiversion?: string): Promise<unknown> {
  const config = apiversion ? { headers: { apiversion } } : undefined;
  try {
    return (await http.post<unknown>(address, body, config)).data;
  } catch (failure) {
    throw new PurchaseFailure(failure);
  }
}

type Session = {
  /** An appointment that a consultant holds for the patient. */
  heldAppointmentId?: string;
};

export function bookScheduledAppointment(body: ScheduledBookingRequest, { heldAppointmentId }: Session = {}) {
  if (heldAppointmentId) return buy(APPOINTMENTS + path`/delegations/${heldAppointmentId}/accept`, body);
  return buy(body.appointmentId ? `${APPOINTMENTS}/transfer` : APPOINTMENTS, body);
}

export const bookProgramAppointment = (body: ProgramBookingRequest) => buy(APPOINTMENTS, body);
export const bookInstantAppointment = (body: InstantBookingRequest) => buy(APPOINTMENTS, body);
export const bookInsuranceInstant = (body: InsuranceInstantRequest) => buy(APPOINTMENTS, body);

export const bookInsuranceAppointment = (body: InsuranceFollowUpPaymentRequest) =>
  buy(`${APPOINTMENTS}/insurance/follow-up/pay`, body);

export const bookZiriduTest = (body: ZiriduOrderRequest) =>
  buy(body.order ? 'api/ziridu/orders/accept-delegation' : 'api/ziridu/orders', body);

export const subscribeToEvent = (body: EventSubscriptionRequest) => buy('api/events/subscribe', body, 'v5');
export const payForCourse = (body: CoursePaymentRequest) => buy('api/courses/pay', body, 'v3');
export const subscribeToHalvioPlus = (body: PlusSubscriptionRequest) => buy('api/halvio-plus', body, 'v4');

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

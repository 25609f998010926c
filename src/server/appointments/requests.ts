import { formatAppointment } from '@/foundation/store';
import { asFlag, asNumber, asRecord } from '@/server/app-types';
import { http, path } from '@/server/client';
import { readPage } from '@/server/app-types/read-page';
import { mapped } from '@/server/failures';
import { readAppointment } from './appointment-record';
import { readInstantOffer, readSuggestedPlan } from './records';

/** The lists speak a newer version than the other requests. */
export const listVersion = { headers: { apiversion: 'v3' } };

const getList = async (address: string) =>
  readPage((await mapped(http.get<unknown>(address, listVersion))).data, readAppointment);

/** Appointments of one status, such as "on-going" or "pending". */
export const appointmentsApi = (status: string, limit = 10) =>
  getList(path`api/appointments?status=${status}&limit=${limit}`);

/** @deprecated Nothing uses it; take `appointmentsApi`. */
export const getAppoointmentsApi = (page: number, isOpen?: boolean) =>
  getList(path`api/appointments?status=${isOpen ? 'open' : 'closed'}&page=${page}&limit=10`);

export const getAppointmentById = async (appointmentId: string) =>
  readAppointment((await http.get<unknown>(path`api/appointments/${appointmentId}`)).data);

/**
 * With the texts that screens show for it, in Arabic or in English.
 * @deprecated Nothing uses it; take `getAppointmentById`.
 */
export const getAppointment = async (appointmentId: string, rtl: boolean) =>
  formatAppointment(await getAppointmentById(appointmentId), rtl);

/** How many appointments the patient has had, with one consultant or in all. */
export async function getMyAppointmentsCount(patientId: string, consultantId?: string): Promise<number> {
  const { data } = await http.get<unknown>(path`api/patients/${patientId}/appointments-count`, {
    params: { consultant: consultantId || undefined },
  });
  return asNumber(asRecord(data).appointmentsCount);
}

export async function getSuggestedTreatmentPlan(treatmentPlanId: string) {
  const address = 'v2.0/api/consultant-treatment-plans/last-suggested';
  return readSuggestedPlan((await http.get<unknown>(address, { params: { treatmentPlanId } })).data);
}

/** Whether the patient gets an instant session cheaper. */
export const getInstantOfferApi = async () =>
  readInstantOffer(
    (await http.get<unknown>('v2.0/api/appointments/instant-appointments/discount-eligibility')).data,
  );

export async function validatePromoCodeApi({ promoCode }: { promoCode: string }) {
  const { data } = await mapped(http.get<unknown>(path`api/promocode/validate?promocode=${promoCode}`));
  return { isValid: asFlag(asRecord(data).isValid) };
}

export type TransferRejection = { appointmentId: string; refund: boolean };

export const rejectTransferredConsultantAPI = async (rejection: TransferRejection) =>
  (await mapped(http.post<unknown>('api/appointment/transferAppointment', rejection))).data;

/** The ways in which a session can be held. */
export type SessionMethod = 'VIDEO' | 'AUDIO' | 'CHAT';

const methodAddress = (appointmentId: string) => path`api/appointments/${appointmentId}/accepted-methods`;

/** For the patient's first choice. */
export async function SelectAccepetedMethodApi(choice: {
  id: string;
  acceptedMethod: SessionMethod;
}): Promise<void> {
  const { id, acceptedMethod } = choice;
  await mapped(http.patch<unknown>(methodAddress(id), { acceptedMethod }));
}

/** For a later choice, made in answer to a message in the chat. */
export async function updateAcceptedMethod(choice: {
  appointmentId: string;
  messageId: string;
  acceptedMethod: SessionMethod;
}) {
  const { appointmentId, messageId, acceptedMethod } = choice;
  return (await http.patch<unknown>(methodAddress(appointmentId), { messageId, acceptedMethod })).data;
}

/** What the patient's own record of an event says. */
export const getMyEvent = async (eventId: string) =>
  (await mapped(http.get<unknown>(path`api/events/my-event?eventId=${eventId}`))).data;

export const getMyEventLink = async (eventId: string) =>
  (await mapped(http.get<unknown>(path`api/events/${eventId}/link`))).data;

import { useRoute } from '@react-navigation/native';
import { formatAppointment } from '@/foundation/store';
import { useRtl } from '@/foundation/language';
import { useUserId } from '@/server/account';
import { asRecord } from '@/server/app-types';
import { path } from '@/server/client';
import {
  useCustomMutation,
  useCustomQuery,
  useScrollInfiniteQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { readAppointment, type SessionRecord } from './appointment-record';
import { readCancelReasons, readEventLink, readLatestPending, readOldAppointments } from './records';
import {
  getAppointmentById,
  getInstantOfferApi,
  getMyAppointmentsCount,
  getSuggestedTreatmentPlan,
  listVersion,
  rejectTransferredConsultantAPI,
  SelectAccepetedMethodApi,
  updateAcceptedMethod,
} from './requests';

/** What changes behind the app's back is asked anew at every opening, and fails at once. */
const readAfresh = { gcTime: 0, staleTime: 0, retry: false, retryDelay: 0 };

type OpenedWith = { appointmentId?: string; consultantId?: string; id?: string };
const useOpenedWith = () => (useRoute().params ?? {}) as OpenedWith;

/** The appointment that the screen was opened with, worded for the patient. */
export function useAppointment() {
  const { appointmentId = '' } = useOpenedWith();
  const rtl = useRtl();
  const { data, isLoading } = useServerQuery({
    queryKey: ['appointment', appointmentId, rtl],
    queryFn: () => getAppointmentById(appointmentId),
    enabled: Boolean(appointmentId),
    select: (appointment: SessionRecord) => formatAppointment(appointment, rtl),
  });
  return { data, isLoading: Boolean(appointmentId) && isLoading };
}

/** The appointment as the server gives it. */
export const useAppointmentById = (appointmentId?: string | null) =>
  useServerQuery({
    queryKey: ['appointment', appointmentId],
    queryFn: () => getAppointmentById(appointmentId ?? ''),
    enabled: Boolean(appointmentId),
    ...readAfresh,
  });

export const useFindAppointmentById = ({ appointmentId }: { appointmentId?: string | null }) =>
  useCustomQuery({
    url: path`api/appointments/${appointmentId ?? ''}`,
    dependedParams: appointmentId ? [appointmentId] : [],
    enabled: Boolean(appointmentId),
    option: { select: readAppointment },
  });

/** How often the patient has met the consultant whom the screen shows, or anybody on a screen without one. */
export function useMyAppointmentsCount() {
  const userId = useUserId();
  const { consultantId, id } = useOpenedWith();
  const consultant = consultantId || id;
  const { data, isLoading, isPaused } = useServerQuery({
    queryKey: ['my-appointments-count', userId, consultant],
    queryFn: () => getMyAppointmentsCount(userId ?? '', consultant),
    enabled: Boolean(userId),
  });
  return { data, isLoading, isPaused };
}

/** The appointments that are still to come or running, or those that are over. */
export const useMyAppointments = ({ open, enabled }: { open?: boolean; enabled?: boolean }) =>
  useScrollInfiniteQuery({
    url: `api/appointments?status=${open ? 'open' : 'closed'}`,
    dependedKey: open ? 'upcoming-appointments' : 'closed-appointments',
    enabled: enabled !== false,
    config: listVersion,
    shape: readAppointment,
  });

export const useLatestPendingAppointment = (enabled?: boolean) =>
  useCustomQuery({
    url: 'api/appointments/last-pending-appointment',
    dependedKey: 'lastPendingAppointment',
    enabled: enabled === true,
    option: { select: readLatestPending },
  });

/** The patient's own record of an event; which fields it has is the events' concern. */
export const useMyAppointmentById = (eventId?: string | null) =>
  useCustomQuery({
    url: path`api/events/my-event?eventId=${eventId ?? ''}`,
    dependedKey: `myEvent${eventId ?? ''}`,
    enabled: Boolean(eventId),
    option: { ...readAfresh, select: asRecord },
  });

/** Where the patient joins the meeting of an event. */
export const useMyEventLink = (eventId?: string | null) =>
  useCustomQuery({
    url: path`api/events/${eventId ?? ''}/link`,
    dependedKey: `myEventLink${eventId ?? ''}`,
    enabled: Boolean(eventId),
    option: { ...readAfresh, select: readEventLink },
  });

export const useCancelReasons = () =>
  useCustomQuery({
    url: 'v2.0/api/cancel-reason',
    dependedKey: 'cancelReasons',
    option: { select: readCancelReasons },
  });

type FormerPatient = { consultantId: string; patientId: string; enabled: boolean };

/** Some consultants take only patients whom they have met before. */
export const useCheckHaveOldAppointment = ({ consultantId, patientId, enabled }: FormerPatient) =>
  useCustomQuery({
    url: path`api/check-old-appointments?patientId=${patientId}&consultantId=${consultantId}`,
    enabled: enabled === true,
    option: { select: readOldAppointments },
  });

export const useSuggestedTreatmentPlan = (treatmentPlanId?: string | null) =>
  useServerQuery({
    queryKey: ['suggested-treatment-plan', treatmentPlanId],
    queryFn: () => getSuggestedTreatmentPlan(treatmentPlanId ?? ''),
    enabled: Boolean(treatmentPlanId),
    ...readAfresh,
  });

export const useInstantOffer = (enabled?: boolean) =>
  useServerQuery({
    queryKey: ['instant-offer'],
    queryFn: getInstantOfferApi,
    enabled: enabled !== false,
  });

/** Asks for the money back, which must not happen twice because a reply was lost. */
export const useRejectTransferredConsultant = () =>
  useCustomMutation({
    url: '/api/appointment/transferAppointment',
    api: rejectTransferredConsultantAPI,
    retryCount: 0,
  });

export const useSelectAccepetedMethod = (appointmentId: string) =>
  useCustomMutation({ url: `accepted-methods/${appointmentId}`, api: SelectAccepetedMethodApi });

export const useUpdateAcceptedMethod = () => useServerMutation({ mutationFn: updateAcceptedMethod });

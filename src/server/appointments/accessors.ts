import { formatAppointment } from '@/foundation/store';
import { useRtl } from '@/foundation/language';
import { useUserId } from '@/server/account';
import { asRecord } from '@/server/app-types';
import { path } from '@/server/client';
import {
  keyOf,
  queryKey,
  useCustomMutation,
  useCustomQuery,
  useScrollInfiniteQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { readAppointment, type SessionRecord } from './appointment-record';
import {
  appointmentKey,
  appointmentsKey,
  closedAppointmentsKey,
  latestPendingAppointmentKey,
  upcomingAppointmentsKey,
} from './keys';
import { readCancelReasons, readEventLink, readLatestPending, readOldAppointments } from './records';
import {
  appointmentsApi,
  getAppointmentById,
  getInstantOfferApi,
  getMyAppointmentsCount,
  getSuggestedTreatmentPlan,
  listVersion,
  SelectAccepetedMethodApi,
  updateAcceptedMethod,
} from './requests';

/** What changes behind the app's back is asked anew at every opening, and fails at once. */
const readAfresh = { gcTime: 0, staleTime: 0, retry: false, retryDelay: 0 };

const theAppointment = (appointmentId?: string | null) => ({
  queryKey: appointmentKey(appointmentId),
  queryFn: () => getAppointmentById(appointmentId ?? ''),
  enabled: Boolean(appointmentId),
});

/** An appointment worded for the patient. */
export function useAppointment(appointmentId?: string | null) {
  const rtl = useRtl();
  const { data, isLoading } = useServerQuery({
    ...theAppointment(appointmentId),
    select: (appointment: SessionRecord) => formatAppointment(appointment, rtl),
  });
  return { data, isLoading: Boolean(appointmentId) && isLoading };
}

/** The appointment as it is now. */
export const useAppointmentById = (appointmentId?: string | null) =>
  useServerQuery({ ...theAppointment(appointmentId), ...readAfresh });

/** The appointment as it was read last, for what doesn't change. */
export const useFindAppointmentById = ({ appointmentId }: { appointmentId?: string | null }) =>
  useServerQuery(theAppointment(appointmentId));

/** The first appointments of one status, such as "on-going" or "pending". */
export function useAppointments(status: string, limit = 10, enabled = true) {
  const { data, isLoading, isFetching, isPaused, refetch } = useServerQuery({
    queryKey: appointmentsKey(status, limit),
    queryFn: () => appointmentsApi(status, limit),
    enabled,
  });
  return { data, isLoading: enabled && isLoading, isFetching, isPaused, refetch };
}

export const myAppointmentsCountKey = keyOf('my-appointments-count');

/** How often the patient has met this consultant, or anybody when none is given. */
export function useMyAppointmentsCount(consultantId?: string) {
  const userId = useUserId();
  const { data, isLoading, isPaused } = useServerQuery({
    queryKey: myAppointmentsCountKey(userId, consultantId),
    queryFn: () => getMyAppointmentsCount(userId ?? '', consultantId),
    enabled: Boolean(userId),
  });
  return { data, isLoading, isPaused };
}

/** The appointments that are still to come or running, or those that are over. */
export const useMyAppointments = ({ open, enabled }: { open?: boolean; enabled?: boolean }) =>
  useScrollInfiniteQuery({
    url: `api/appointments?status=${open ? 'open' : 'closed'}`,
    dependedKey: (open ? upcomingAppointmentsKey : closedAppointmentsKey).root,
    enabled: enabled !== false,
    options: { asksEarly: true },
    config: listVersion,
    shape: readAppointment,
  });

export const useLatestPendingAppointment = (enabled?: boolean) =>
  useCustomQuery({
    url: 'api/appointments/last-pending-appointment',
    dependedKey: latestPendingAppointmentKey.root,
    enabled: enabled === true,
    option: { select: readLatestPending },
  });

export const myEventKey = (eventId?: string | null) => queryKey(`myEvent${eventId ?? ''}`);

/** The patient's own record of an event; which fields it has is the events' concern. */
export const useMyAppointmentById = (eventId?: string | null) =>
  useCustomQuery({
    url: path`api/events/my-event?eventId=${eventId ?? ''}`,
    dependedKey: myEventKey(eventId)[0],
    enabled: Boolean(eventId),
    option: { ...readAfresh, select: asRecord },
  });

export const myEventLinkKey = (eventId?: string | null) => queryKey(`myEventLink${eventId ?? ''}`);

/** Where the patient joins the meeting of an event. */
export const useMyEventLink = (eventId?: string | null) =>
  useCustomQuery({
    url: path`api/events/${eventId ?? ''}/link`,
    dependedKey: myEventLinkKey(eventId)[0],
    enabled: Boolean(eventId),
    option: { ...readAfresh, select: readEventLink },
  });

export const cancelReasonsKey = keyOf('cancelReasons');

export const useCancelReasons = () =>
  useCustomQuery({
    url: 'v2.0/api/cancel-reason',
    dependedKey: cancelReasonsKey.root,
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

export const suggestedTreatmentPlanKey = keyOf('suggested-treatment-plan');

export const useSuggestedTreatmentPlan = (treatmentPlanId?: string | null) =>
  useServerQuery({
    queryKey: suggestedTreatmentPlanKey(treatmentPlanId),
    queryFn: () => getSuggestedTreatmentPlan(treatmentPlanId ?? ''),
    enabled: Boolean(treatmentPlanId),
    ...readAfresh,
  });

export const instantOfferKey = keyOf('instant-offer');

export const useInstantOffer = (enabled?: boolean) =>
  useServerQuery({
    queryKey: instantOfferKey(),
    queryFn: getInstantOfferApi,
    enabled: enabled !== false,
  });

export const useSelectAccepetedMethod = (appointmentId: string) =>
  useCustomMutation({ url: `accepted-methods/${appointmentId}`, api: SelectAccepetedMethodApi });

export const useUpdateAcceptedMethod = () => useServerMutation({ mutationFn: updateAcceptedMethod });

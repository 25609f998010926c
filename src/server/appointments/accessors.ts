import { type UseQueryResult, useQueries } from '@tanstack/react-query';
import { useUserId } from '@/foundation/here';
import { formatAppointment } from '@/foundation/store';
import { useRtl } from '@/foundation/language';
import { asRecord } from '@/server/app-types';
import { path } from '@/server/client';
import { isPassing, replyOf } from '@/server/failures';
import {
  fetcher,
  fetchPage,
  keyOf,
  queryClient,
  usePagedQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { readAppointment, type SessionRecord } from './appointment-record';
import {
  appointmentKey,
  appointmentsCountKey,
  appointmentsKey,
  closedAppointmentsKey,
  latestPendingAppointmentKey,
  myEventKey,
  myEventLinkKey,
  upcomingAppointmentsKey,
} from './keys';
import { readCancelReasons, readEventLink, readLatestPending, readOldAppointments } from './records';
import {
  appointmentsApi,
  getAppointmentById,
  getInstantOfferApi,
  getMyAppointmentsCount,
  getMyEvent,
  getMyEventLink,
  getSuggestedTreatmentPlan,
  listVersion,
  SelectAccepetedMethodApi,
  updateAcceptedMethod,
} from './requests';

/** Other people change these, so each opening of a screen asks again. A failure shows at once. */
const readAfresh = { gcTime: 0, staleTime: 0, retry: false, retryDelay: 0 };

const theAppointment = (appointmentId?: string | null) => ({
  queryKey: appointmentKey(appointmentId),
  queryFn: () => getAppointmentById(appointmentId ?? ''),
  enabled: Boolean(appointmentId),
});

/**
 * An appointment worded for the patient.
 * @deprecated Nothing uses it; take `useAppointmentById`.
 */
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

const known = (results: UseQueryResult<SessionRecord>[]) => results.flatMap(({ data }) => data ?? []);

/** Milliseconds. */
const TRY_AGAIN_AFTER = 15_000;

/** If the server stumbles just when a session lapses, nothing else would have it read again. */
const refetchInterval = ({ state: { error } }: { state: { error: unknown } }) =>
  error && isPassing(replyOf(error)?.status ?? 500) ? TRY_AGAIN_AFTER : false;

/** Several appointments as they were read last, without those that aren't known yet. */
export const useFindAppointments = (appointmentIds: readonly string[]) =>
  useQueries(
    { queries: appointmentIds.map((id) => ({ ...theAppointment(id), refetchInterval })), combine: known },
    queryClient,
  );

/** The first appointments of one status, such as "on-going" or "pending". */
export function useAppointments(status: string, limit = 10, enabled = true) {
  const { data, isLoading, isFetching, isPaused, refetch } = useServerQuery({
    queryKey: appointmentsKey(status, limit),
    queryFn: () => appointmentsApi(status, limit),
    enabled,
  });
  return { data, isLoading: enabled && isLoading, isFetching, isPaused, refetch };
}

/** How often the patient has met this consultant, or any consultant when none is given. */
export function useMyAppointmentsCount(consultantId?: string) {
  const userId = useUserId();
  const { data, isLoading, isPaused } = useServerQuery({
    queryKey: appointmentsCountKey(userId, consultantId),
    queryFn: () => getMyAppointmentsCount(userId ?? '', consultantId),
    enabled: Boolean(userId),
  });
  return { data, isLoading, isPaused };
}

/** The appointments that are still to come or running, or those that are over. */
export const useMyAppointments = ({ open, enabled }: { open?: boolean; enabled?: boolean }) =>
  usePagedQuery({
    queryKey: (open ? upcomingAppointmentsKey : closedAppointmentsKey)(),
    loadPage: (page) =>
      fetchPage(`api/appointments?status=${open ? 'open' : 'closed'}`, page, 10, listVersion),
    enabled: enabled !== false,
    asksEarly: true,
    shape: readAppointment,
  });

export const useLatestPendingAppointment = (enabled?: boolean) =>
  useServerQuery({
    queryKey: latestPendingAppointmentKey(),
    queryFn: () => fetcher('api/appointments/last-pending-appointment'),
    enabled: enabled === true,
    select: readLatestPending,
  });

/** The patient's own record of an event; which fields it has is the events' concern. */
export const useMyAppointmentById = (eventId?: string | null) =>
  useServerQuery({
    queryKey: myEventKey(eventId),
    queryFn: () => getMyEvent(eventId ?? ''),
    enabled: Boolean(eventId),
    select: asRecord,
    ...readAfresh,
  });

/** Where the patient joins the meeting of an event. */
export const useMyEventLink = (eventId?: string | null) =>
  useServerQuery({
    queryKey: myEventLinkKey(eventId),
    queryFn: () => getMyEventLink(eventId ?? ''),
    enabled: Boolean(eventId),
    select: readEventLink,
    ...readAfresh,
  });

export const useCancelReasons = () =>
  useServerQuery({
    queryKey: ['cancelReasons'],
    queryFn: () => fetcher('v2.0/api/cancel-reason'),
    select: readCancelReasons,
  });

type FormerPatient = { consultantId: string; patientId: string; enabled: boolean };

/** Some consultants only take patients whom they have met before. */
export const useCheckHaveOldAppointment = ({ consultantId, patientId, enabled }: FormerPatient) =>
  useServerQuery({
    queryKey: ['old-appointments', patientId, consultantId],
    queryFn: () =>
      fetcher(path`api/check-old-appointments?patientId=${patientId}&consultantId=${consultantId}`),
    enabled: enabled === true,
    select: readOldAppointments,
  });

export const suggestedTreatmentPlanKey = keyOf('suggested-treatment-plan');

export const useSuggestedTreatmentPlan = (treatmentPlanId?: string | null) =>
  useServerQuery({
    queryKey: suggestedTreatmentPlanKey(treatmentPlanId),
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

export const useSelectAccepetedMethod = (appointmentId: string) =>
  useServerMutation({
    mutationKey: ['accepted-methods', appointmentId],
    mutationFn: SelectAccepetedMethodApi,
    repeats: 3,
  });

export const useUpdateAcceptedMethod = () => useServerMutation({ mutationFn: updateAcceptedMethod });

import { store } from '@/foundation/store';
import { updateCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { guardPage } from '@/platform/window';
import { locked, useLocked } from '@/foundation/locked';
import { useServerMutation } from '@/server/query';
import {
  cancelAppointmentAPI,
  type ConsultantRating,
  rateConsultantAPI,
  rejectTransferAPI,
  rescheduleAppointmentAPI,
  sendQualitySurveyAPI,
} from './actions';
import { keepRating, refreshAppointments } from './cached';

type Afterwards = { onSuccess?: () => void; onError?: (failure: unknown) => void };

/**
 * What a patient does to an appointment. A press while the request runs does nothing, and after a lost reply
 * the request isn't repeated, since the server may have done it. `onSuccess` of `mutate` isn't called once
 * the screen has gone. `onError` always is: a patient who has left the screen would take silence for a yes.
 */
function useAction<Input, Reply>(
  name: string,
  act: (input: Input) => Promise<Reply>,
  onSuccess: (reply: Reply, input: Input) => void,
) {
  const mutationFn = async (input: Input) => {
    try {
      return await act(input);
    } catch (failure) {
      // The lists may be out of date, or the server has done it after all. The patient finds out there.
      refreshAppointments();
      throw failure;
    }
  };
  const action = useServerMutation<Input, Reply>({ mutationFn, onSuccess });
  const mutate = (input: Input, { onSuccess: onDone, onError = () => {} }: Afterwards = {}) =>
    void locked(name, () => {
      // After a reload no screen would be left to tell of a refusal, so the browser asks first.
      const unguard = guardPage(() => true);
      return action
        .mutateAsync(input, { onSuccess: onDone })
        .then(() => {}, onError)
        .finally(unguard);
    });
  // If the screen is opened again meanwhile, its button still shows that the request runs.
  return { ...action, mutate, isLoading: useLocked(name) };
}

/** Changes the open appointment too, if it is still the same one. */
const keep = (appointmentId: string, changes: Parameters<typeof updateCurrentAppointment>[1]) =>
  store.dispatch(updateCurrentAppointment(appointmentId, changes));

export const useCancelAppointment = () =>
  useAction('cancel-appointment', cancelAppointmentAPI, ({ status }, { appointmentId }) => {
    refreshAppointments();
    if (status) keep(appointmentId, { status });
  });

/** A time that another patient has just booked ends as a `ConflictError`. */
export const useRescheduleAppointment = () =>
  useAction('reschedule-appointment', rescheduleAppointmentAPI, (time, { appointmentId }) => {
    refreshAppointments();
    // A chat behind the details shows this appointment too, and offers reasons to cancel by its start.
    keep(appointmentId, time);
  });

export const useRateConsultant = () =>
  useAction('rate-consultant', rateConsultantAPI, (rate, { appointment }: ConsultantRating) => {
    keepRating(appointment, rate);
    keep(appointment, { rate });
  });

export const useSendQualitySurvey = () =>
  useAction('quality-survey', sendQualitySurveyAPI, (_reply, { appointment }) => {
    refreshAppointments();
    keep(appointment, { surveyRate: true });
  });

/** `onRejected` is always called, even if the patient has left the screen. */
export const useRejectTransferredConsultant = (onRejected?: () => void) =>
  useAction('reject-transfer', rejectTransferAPI, () => {
    refreshAppointments();
    onRejected?.();
  });

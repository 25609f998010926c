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
 * What a patient does to an appointment. A press while the request runs does nothing, and a lost reply repeats
 * nothing: the server may have done it. `onSuccess` of `mutate` is left out once the screen has gone; `onError` comes in
 * any case: a patient who has left the screen would take the silence for a yes.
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
      // The lists may be out of date, or the server has done it after all: the patient goes there to find out.
      refreshAppointments();
      throw failure;
    }
  };
  const action = useServerMutation<Input, Reply>({ mutationFn, onSuccess });
  const mutate = (input: Input, { onSuccess: onDone, onError = () => {} }: Afterwards = {}) =>
    void locked(name, () => {
      // After a reload there is no screen left that could tell of a refusal.
      const unguard = guardPage(() => true);
      return action
        .mutateAsync(input, { onSuccess: onDone })
        .then(() => {}, onError)
        .finally(unguard);
    });
  // A screen that is opened again meanwhile shows its button still at work.
  return { ...action, mutate, isLoading: useLocked(name) };
}

/** The open appointment follows too, if it is still the same one. */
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
    // A chat behind the details goes on with the appointment, and offers reasons to cancel by its start.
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

/** `onRejected` follows in any case, also when the patient has left the screen. */
export const useRejectTransferredConsultant = (onRejected?: () => void) =>
  useAction('reject-transfer', rejectTransferAPI, () => {
    refreshAppointments();
    onRejected?.();
  });

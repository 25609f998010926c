import { slotInServerTime } from '@/foundation/schedule';
import { store } from '@/foundation/store';
import { updateCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { locked, useLocked } from '@/server/payments/lock';
import { useServerMutation } from '@/server/query';
import {
  cancelAppointmentAPI,
  type ConsultantRating,
  rateConsultantAPI,
  rescheduleAppointmentAPI,
  sendQualitySurveyAPI,
} from './actions';
import { keepRating, refreshAppointments } from './cached';
import { rejectTransferredConsultantAPI, type TransferRejection } from './requests';

/**
 * What a patient does to an appointment. A press while the request runs does nothing, and a lost reply repeats
 * nothing: the server may have done it. What `mutate` is given to do afterwards is left out once the screen has gone.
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
  const mutate = (input: Input, afterwards?: Parameters<typeof action.mutateAsync>[1]) =>
    void locked(name, () => action.mutateAsync(input, afterwards).catch(() => undefined));
  // Whoever has left the screen meanwhile and comes back finds its button still at work.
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

/** A time that somebody else has just booked ends as a `ConflictError`. */
export const useRescheduleAppointment = () =>
  useAction('reschedule-appointment', rescheduleAppointmentAPI, (_reply, { appointmentId, slot }) => {
    refreshAppointments();
    // A chat behind the details goes on with the appointment, and offers reasons to cancel by its start.
    const { date: dateV3, slot: startSlot } = slotInServerTime(slot);
    keep(appointmentId, { dateV3, startSlot });
  });

export const useRateConsultant = () =>
  useAction(
    'rate-consultant',
    rateConsultantAPI,
    (_reply, { appointment, rate, details }: ConsultantRating) => {
      keepRating(appointment, { rate, details });
      keep(appointment, { rate: { rate, details } });
    },
  );

export const useSendQualitySurvey = () =>
  useAction('quality-survey', sendQualitySurveyAPI, (_reply, { appointment }) => {
    refreshAppointments();
    keep(appointment, { surveyRate: true });
  });

const rejectTransfer = (inputs: TransferRejection) =>
  rejectTransferredConsultantAPI({ url: '/api/appointment/transferAppointment', inputs });

/** `onRejected` follows in any case, also when the patient has left the screen. */
export const useRejectTransferredConsultant = (onRejected?: () => void) =>
  useAction('reject-transfer', rejectTransfer, () => {
    refreshAppointments();
    onRejected?.();
  });

import { type AppointmentRecord, store } from '@/foundation/store';
import { type CallType } from '@/foundation/store/slices/call-appointment';
import { getAppointmentById } from '@/server/appointments';
import { callLabels, setCallAppointment } from './set-call-appointment';

type Called = {
  appointmentId: string;
  callType: CallType;
  consultantName?: string;
};

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 30_000;

const isHeld = (appointmentId: string) => store.getState().callAppointment.appointment?._id === appointmentId;

/** Asks until the appointment is known or nobody calls any more. */
async function read(appointmentId: string) {
  for (let pause = FIRST_PAUSE; isHeld(appointmentId); pause = Math.min(2 * pause, LONGEST_PAUSE)) {
    const appointment = await getAppointmentById(appointmentId).catch(() => undefined);
    if (appointment && isHeld(appointmentId)) {
      const labels = callLabels(appointment, store.getState().rtl.rtl);
      store.dispatch({ type: 'update-call-appointment', payload: { ...appointment, ...labels } });
    }
    if (appointment) return;
    await new Promise((resolve) => setTimeout(resolve, pause));
  }
}

/** Holds a call with what its push says, so that nobody waits for a request. All else follows when it has been read. */
export function holdCalled({ appointmentId, callType, consultantName: name }: Called) {
  if (isHeld(appointmentId)) return;
  const known: AppointmentRecord = {
    _id: appointmentId,
    id: appointmentId,
    // Nobody can call outside the session.
    status: 'on-going',
    consultant: { _id: '', name },
  };
  store.dispatch(setCallAppointment(known, false, callType));
  void read(appointmentId);
}

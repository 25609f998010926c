import { pause } from '@/foundation/here';
import { type AppointmentRecord, store } from '@/foundation/store';
import { type CallAppointment } from '@/foundation/store/appointment-types';
import { formatAppointment } from '@/foundation/store/format-appointment';
import { type AppThunk } from '@/foundation/store/root-reducer';
import { type CallType } from '@/foundation/store/slices/call-appointment';
import { getAppointmentById } from '@/server/appointments';
import { pictureAddress } from '@/server/consultants';
import { getEndMessage } from './end-time';

/** What the call screens show of an appointment, in the given language. */
export function callLabels(appointment: AppointmentRecord, isArabic: boolean): Partial<CallAppointment> {
  const { name, nameV2, profile_image, profile_image_hash } = appointment.consultant ?? {};
  const consultantName = nameV2 ?? name ?? '';
  const { categoryLabel, durationLabel } = formatAppointment(appointment, isArabic);
  return {
    endMessage: getEndMessage(appointment, isArabic),
    consultantName:
      typeof consultantName === 'string' ? consultantName : (consultantName[isArabic ? 'ar' : 'en'] ?? ''),
    consultantImage: profile_image ? pictureAddress(profile_image) : null,
    consultantImageHash: profile_image_hash,
    categoryLabel,
    durationLabel,
  };
}

/** Holds a call that rings or is about to begin. One from customer service belongs to no appointment. */
export const setCallAppointment =
  (
    appointment: AppointmentRecord | null,
    isFromAdmin: boolean,
    callType: CallType,
    callLogId?: string,
  ): AppThunk =>
  (dispatch, getState) => {
    const type = 'set-call-appointment';
    if (isFromAdmin || !appointment) {
      dispatch({ type, payload: appointment, isFromAdmin, callType, callLogId });
      return;
    }
    const payload = { ...appointment, ...callLabels(appointment, getState().rtl.rtl) };
    dispatch({ type, payload, isFromAdmin, callType });
  };

type Called = {
  appointmentId: string;
  callType: CallType;
  consultantName?: string;
};

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 30_000;

/** Whoever calls has begun the session, also as long as the servers' record still says that it is to come. */
export async function readCalled(appointmentId: string) {
  const appointment = await getAppointmentById(appointmentId);
  return appointment.status === 'pending' ? { ...appointment, status: 'on-going' } : appointment;
}

const isHeld = (appointmentId: string) => store.getState().callAppointment.appointment?._id === appointmentId;

/** Asks until the appointment is known or the call is over. */
async function read(appointmentId: string) {
  for (let wait = FIRST_PAUSE; isHeld(appointmentId); wait = Math.min(2 * wait, LONGEST_PAUSE)) {
    const appointment = await readCalled(appointmentId).catch(() => undefined);
    if (appointment && isHeld(appointmentId)) {
      const labels = callLabels(appointment, store.getState().rtl.rtl);
      store.dispatch({ type: 'update-call-appointment', payload: { ...appointment, ...labels } });
    }
    if (appointment) return;
    await pause(wait);
  }
}

/** Holds a call with what its push says, so that it rings at once. All else follows when it has been read. */
export function holdCalled({ appointmentId, callType, consultantName: name }: Called) {
  if (isHeld(appointmentId)) return;
  const known: AppointmentRecord = {
    _id: appointmentId,
    id: appointmentId,
    // Calls come during the session only.
    status: 'on-going',
    consultant: { _id: '', name },
  };
  store.dispatch(setCallAppointment(known, false, callType));
  void read(appointmentId);
}

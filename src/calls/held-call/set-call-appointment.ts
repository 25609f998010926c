import { type AppointmentRecord } from '@/foundation/store';
import { type CallAppointment } from '@/foundation/store/appointment-types';
import { formatAppointment } from '@/foundation/store/format-appointment';
import { type AppThunk } from '@/foundation/store/root-reducer';
import { type CallType } from '@/foundation/store/slices/call-appointment';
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

import { type AppointmentRecord } from '@/foundation/store';
import { type CallAppointmentAction, type CallType } from '@/foundation/store/slices/call-appointment';

/** Holds the call that rings. */
export const setCallAppointment = (
  appointment: AppointmentRecord | null,
  isFromAdmin: boolean,
  callType: CallType,
  callLogId?: string,
): CallAppointmentAction => ({
  type: 'set-call-appointment',
  payload: appointment,
  isFromAdmin,
  callType,
  callLogId,
});

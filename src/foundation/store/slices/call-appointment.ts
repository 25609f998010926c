import { type CallAppointment } from '../appointment-types';
import { type MeetingParty } from '../types';

export type CallType = 'audio' | 'video';
type CallRole = 'patientUid' | 'guestUid' | 'adminUid' | 'consultantUid';

type CallAppointmentState = {
  /** Nothing while no call is held and for a call from customer service. */
  appointment: CallAppointment | null;
  /** Milliseconds; set by the first connection alone. */
  callStartTime: number | null;
  callType: CallType;
  isFromAdmin: boolean;
  callLogId: string | null;
  users: Partial<Record<CallRole, MeetingParty>>;
};

export type CallAppointmentAction =
  | {
      type: 'set-call-appointment';
      payload: CallAppointment | null;
      isFromAdmin: boolean;
      callType: CallType;
      callLogId?: string | null;
    }
  | { type: 'update-call-appointment'; payload: Partial<CallAppointment> }
  | { type: 'clear-call-appointment' }
  | { type: 'set-call-start-time'; payload: number }
  | { type: 'set-call-users'; payload: { uid: number; newValue: Omit<MeetingParty, 'uid'> } };

const initialState: CallAppointmentState = {
  appointment: null,
  callStartTime: null,
  callType: 'audio',
  isFromAdmin: false,
  callLogId: null,
  users: {},
};

const roles: Partial<Record<number, CallRole>> = { 222: 'patientUid', 333: 'guestUid', 444: 'adminUid' };

export function callAppointmentReducer(
  state = initialState,
  action: CallAppointmentAction,
): CallAppointmentState {
  switch (action.type) {
    case 'set-call-appointment': {
      const { payload, isFromAdmin, callType, callLogId = null } = action;
      return { ...state, appointment: payload, isFromAdmin, callType, callLogId };
    }
    case 'update-call-appointment':
      return { ...state, appointment: { ...state.appointment, ...action.payload } as CallAppointment };
    case 'clear-call-appointment':
      return initialState;
    case 'set-call-start-time':
      return state.callStartTime ? state : { ...state, callStartTime: action.payload };
    case 'set-call-users': {
      const { uid, newValue } = action.payload;
      const role = roles[uid] ?? 'consultantUid';
      const users = { ...state.users, [role]: { ...state.users[role], ...newValue, uid } };
      const hasVideo = Object.values(users).some((party) => party.hasVideo);
      return { ...state, users, callType: hasVideo ? 'video' : 'audio' };
    }
    default:
      return state;
  }
}

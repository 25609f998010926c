import { type MeetingParty } from '../types';

type EventMeetingState = {
  /** The meeting runs while its screen is not in front. */
  show: boolean;
  eventId: string | null;
  eventName: string | null;
  /** Everybody who was there, the hosts too, by call uid. */
  users: Partial<Record<number, MeetingParty>>;
};

type EventMeetingAction =
  | { type: 'set-event-id'; payload: string; eventName: string | null }
  | { type: 'set-event-show'; payload: boolean }
  | { type: 'set-event-meeting-users'; payload: MeetingParty }
  | { type: 'clear-event-meeting' };

const initialState: EventMeetingState = {
  show: false,
  eventId: null,
  eventName: null,
  users: {},
};

export function eventMeetingReducer(state = initialState, action: EventMeetingAction): EventMeetingState {
  switch (action.type) {
    case 'set-event-id': {
      // People of the meeting before don't take part in this one.
      const held = state.eventId === action.payload ? state : initialState;
      return { ...held, eventId: action.payload, eventName: action.eventName };
    }
    case 'set-event-show':
      return { ...state, show: action.payload };
    case 'set-event-meeting-users': {
      const { uid } = action.payload;
      return { ...state, users: { ...state.users, [uid]: { ...state.users[uid], ...action.payload } } };
    }
    case 'clear-event-meeting':
      return initialState;
    default:
      return state;
  }
}

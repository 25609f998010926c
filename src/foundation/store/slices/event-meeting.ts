import { type MeetingParty } from '../types';

export type EventMeetingPeer = MeetingParty & { _id?: string; name?: string };

export type EventMeetingState = {
  /** The meeting runs while its screen is not in front. */
  show: boolean;
  eventId: string | null;
  eventName: string | null;
  /** By call uid. */
  users: Partial<Record<number, EventMeetingPeer>>;
  consultants: Partial<Record<number, EventMeetingPeer>>;
};

export type EventMeetingAction =
  | { type: 'set-event-id'; payload: string; eventName: string | null }
  | { type: 'set-event-show'; payload: boolean }
  | { type: 'set-event-meeting-users' | 'set-event-meeting-consultants'; payload: EventMeetingPeer }
  | { type: 'clear-event-meeting' };

const initialState: EventMeetingState = {
  show: false,
  eventId: null,
  eventName: null,
  users: {},
  consultants: {},
};

const join = (peers: EventMeetingState['users'], peer: EventMeetingPeer) => ({
  ...peers,
  [peer.uid]: { ...peers[peer.uid], ...peer },
});

export function eventMeetingReducer(state = initialState, action: EventMeetingAction): EventMeetingState {
  switch (action.type) {
    case 'set-event-id':
      return { ...state, eventId: action.payload, eventName: action.eventName };
    case 'set-event-show':
      return { ...state, show: action.payload };
    case 'set-event-meeting-users':
      return { ...state, users: join(state.users, action.payload) };
    case 'set-event-meeting-consultants':
      return { ...state, consultants: join(state.consultants, action.payload) };
    case 'clear-event-meeting':
      return initialState;
    default:
      return state;
  }
}

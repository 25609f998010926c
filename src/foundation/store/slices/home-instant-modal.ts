/**
 * Keeps three separate flags, each written by one action type with the payload as it comes, so the
 * same action can set a flag or take it back. They start as false. The reducer doesn't tie them
 * together: turning one on doesn't turn another off, so any order between them is up to whoever
 * dispatches.
 */
type HomeInstantModalState = {
  instantModalShown: boolean;
  isSelectGenderShowen: boolean;
  isSelectCommunicationChannelShowen: boolean;
};

type HomeInstantModalAction = {
  type:
    | 'set-instant-appointment-modal-shown'
    | 'set-select-gender-modal-shown'
    | 'set-select-communication-channel-modal-shown';
  payload: boolean;
};

const initialState: HomeInstantModalState = {
  instantModalShown: false,
  isSelectGenderShowen: false,
  isSelectCommunicationChannelShowen: false,
};

export function homeInstantModalReducer(
  state = initialState,
  action: HomeInstantModalAction,
): HomeInstantModalState {
  switch (action.type) {
    case 'set-instant-appointment-modal-shown':
      return { ...state, instantModalShown: action.payload };
    case 'set-select-gender-modal-shown':
      return { ...state, isSelectGenderShowen: action.payload };
    case 'set-select-communication-channel-modal-shown':
      return { ...state, isSelectCommunicationChannelShowen: action.payload };
    default:
      return state;
  }
}

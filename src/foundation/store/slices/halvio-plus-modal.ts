/**
 * Keeps three independent flags, each set by its own action to the payload as given. They start as
 * false, and since the reducer copies the state before it writes, setting one leaves the others as
 * they were. No action here resets them together.
 */
type HalvioPlusModalState = {
  /** The membership offer has been shown on home once. */
  display: boolean;
  have5StarRate: boolean;
  isNotificationsReminderModalDisplayed: boolean;
};

type HalvioPlusModalAction = {
  type:
    'set-halvio-plus-modal-show' | 'set-halvio-plus-modal-5-star-rate' | 'set-notifications-reminder-modal';
  payload: boolean;
};

const initialState: HalvioPlusModalState = {
  display: false,
  have5StarRate: false,
  isNotificationsReminderModalDisplayed: false,
};

export function halvioPlusModalReducer(
  state = initialState,
  action: HalvioPlusModalAction,
): HalvioPlusModalState {
  switch (action.type) {
    case 'set-halvio-plus-modal-show':
      return { ...state, display: action.payload };
    case 'set-halvio-plus-modal-5-star-rate':
      return { ...state, have5StarRate: action.payload };
    case 'set-notifications-reminder-modal':
      return { ...state, isNotificationsReminderModalDisplayed: action.payload };
    default:
      return state;
  }
}

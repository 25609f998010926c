/**
 * Keeps one link, null until it is set; a payload of null takes it away again.
 */
type MyReferralKeyState = { link: string | null };

type MyReferralKeyAction = { type: 'set-my-referral-key-link'; payload: string | null };

const initialState: MyReferralKeyState = { link: null };

export function myReferralKeyReducer(state = initialState, action: MyReferralKeyAction): MyReferralKeyState {
  return action.type === 'set-my-referral-key-link' ? { link: action.payload } : state;
}

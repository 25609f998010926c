import { type AuthSession, type PatientUser } from '../types';

type AuthState = {
  user: AuthSession | null;
  email: string;
  /** The engagement service has received the hashed address or number of this session. */
  isWebengageHashedDataSaved: boolean;
};

/** "auth-reset" also clears what other slices know of the patient, so the root reducer carries it out. */
type AuthAction =
  | { type: 'auth-user'; payload: AuthSession }
  | { type: 'update-user-info'; payload: Partial<PatientUser> }
  | { type: 'auth-email'; payload: string }
  | { type: 'set-is-webengage-hashed-data-saved'; payload: boolean }
  | { type: 'auth-reset' };

const initialState: AuthState = { user: null, email: '', isWebengageHashedDataSaved: false };

export function authReducer(state = initialState, action: AuthAction): AuthState {
  switch (action.type) {
    case 'auth-user':
      return { ...state, user: action.payload };
    case 'update-user-info':
      if (!state.user) return state;
      return { ...state, user: { ...state.user, user: { ...state.user.user, ...action.payload } } };
    case 'auth-email':
      return { ...state, email: action.payload };
    case 'set-is-webengage-hashed-data-saved':
      return { ...state, isWebengageHashedDataSaved: action.payload };
    default:
      return state;
  }
}

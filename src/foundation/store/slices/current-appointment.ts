import {
  type AppointmentRecord,
  type CurrentAppointment,
  type MedicinePrescription,
} from '../appointment-types';
import { formatAppointment } from '../format-appointment';
import { type AppThunk } from '../root-reducer';

/** The appointment open in details or chat. */
type CurrentAppointmentState = { appointment: CurrentAppointment | null };

type CurrentAppointmentAction =
  | { type: 'set-current-appointment'; payload: CurrentAppointment }
  | { type: 'update-current-appointment'; payload: Partial<CurrentAppointment>; isRtl: boolean }
  | { type: 'clear-current-appointment' };

const initialState: CurrentAppointmentState = { appointment: null };

export function currentAppointmentReducer(
  state = initialState,
  action: CurrentAppointmentAction,
): CurrentAppointmentState {
  switch (action.type) {
    case 'set-current-appointment':
      return { appointment: action.payload };
    case 'update-current-appointment': {
      // A late change finds nothing to change once the appointment was left.
      if (!state.appointment) return state;
      const merged = { ...state.appointment, ...action.payload } as CurrentAppointment;
      return { appointment: formatAppointment(merged, action.isRtl) };
    }
    case 'clear-current-appointment':
      return initialState;
    default:
      return state;
  }
}

type PrescriptionLoader = (appointmentId: string) => Promise<MedicinePrescription | null | undefined>;

let loadPrescription: PrescriptionLoader = () => Promise.reject(new Error('No prescription loader'));

/** The server layer stands above this one, so it hands its request down at start. */
export function registerPrescriptionLoader(loader: PrescriptionLoader) {
  loadPrescription = loader;
}

/** Opens an appointment at once; its medicine prescription follows. */
export const setCurrentAppointment =
  (appointment: AppointmentRecord): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const opened = { ...appointment, prescription: { data: null, isLoading: true } };
    dispatch({
      type: 'set-current-appointment',
      payload: formatAppointment(opened, getState().rtl.rtl),
    });
    const prescription = await loadPrescription(appointment._id).then(
      (data) => ({ data: data ?? null, isLoading: false, isError: null }),
      () => ({ data: null, isLoading: false, isError: true }),
    );
    dispatch(updateCurrentAppointment(appointment._id, { prescription }));
  };

/** Changes fields of an appointment as long as it is the current one: by the time of a reply it may be another. */
export const updateCurrentAppointment =
  (appointmentId: string, changes: Partial<CurrentAppointment>): AppThunk =>
  (dispatch, getState) => {
    const { currentAppointment, rtl } = getState();
    if (currentAppointment.appointment?._id !== appointmentId) return;
    dispatch({ type: 'update-current-appointment', payload: changes, isRtl: rtl.rtl });
  };

export const clearCurrentAppointment = () => ({ type: 'clear-current-appointment' }) as const;

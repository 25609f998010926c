import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { useAppSelector } from '../hooks';

/** Which snack bar or banner is present or wanted; a bar counts as present until its owner says otherwise. */
const initialState = {
  firstPromoCode: true,
  /** An ongoing or upcoming appointment exists. */
  haveAppointment: true,
  haveOngoingAppointment: true,
  havePatientProfileSnackBar: true,
  PatientSurveySnackBar: true,
  firstPromoCodeHide: false,
  firstPromoCodeUserDisable: false,
  deletePatientSurveySnackBar: false,
  showHomeBottomBanner: false,
  hideAllBars: false,
  showHomeTreatmentPlanBanner: false,
};

export type SnackBarStatusState = typeof initialState;

const slice = createSlice({
  name: 'snackBarStatusSlice',
  initialState,
  reducers: {
    setSnackBarStatus: (state, { payload }: PayloadAction<Partial<SnackBarStatusState>>) => ({
      ...state,
      ...payload,
    }),
    resetSnackBarStatus: () => initialState,
    hideSnakBars(state) {
      state.hideAllBars = true;
    },
    showSnakBars(state) {
      state.hideAllBars = false;
    },
  },
});

export const snackBarStatusReducer = slice.reducer;
export const { setSnackBarStatus, resetSnackBarStatus, hideSnakBars, showSnakBars } = slice.actions;

export const useSnackBarStatusSelector = () => useAppSelector((state) => state.snackBarStatus);

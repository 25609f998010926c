import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';
import { type LayoutChangeEvent } from 'react-native';
import { useAppDispatch, useAppSelector } from '../hooks';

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
  /** How much of the page below the bars over the tabs cover; home leaves it free. */
  ongoingAppointmentHeight: 0,
  patientSurveyHeight: 0,
  /** The pay button and what is agreed to by it, which can take two lines. */
  payFootHeight: 0,
  /** The price of an event, the places left, and what to know before joining. */
  joinFootHeight: 0,
  /** The invitation below the result about a relationship. */
  invitationHeight: 0,
  /** The field for a comment, which grows with its text. */
  commentFootHeight: 0,
};

type SnackBarStatusState = typeof initialState;

const slice = createSlice({
  name: 'snackBarStatusSlice',
  initialState,
  reducers: {
    // Changed in place, so that nothing is drawn again for a value that stays the same.
    setSnackBarStatus(state, { payload }: PayloadAction<Partial<SnackBarStatusState>>) {
      Object.assign(state, payload);
    },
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

type Height =
  | 'ongoingAppointmentHeight'
  | 'patientSurveyHeight'
  | 'payFootHeight'
  | 'joinFootHeight'
  | 'invitationHeight'
  | 'commentFootHeight';

/** Who has told a height last. A screen that is left ends when the one below it has come to the front already. */
const tellers = new Map<Height, object>();

/** For `onLayout` of a bar that lies over the tabs, and of what such a bar must leave free. */
export function useReportedHeight(name: Height) {
  const dispatch = useAppDispatch();
  const [self] = useState({});
  useEffect(
    () => () => {
      if (tellers.get(name) === self) dispatch(setSnackBarStatus({ [name]: 0 }));
    },
    [dispatch, name, self],
  );
  return ({ nativeEvent }: Pick<LayoutChangeEvent, 'nativeEvent'>) => {
    tellers.set(name, self);
    dispatch(setSnackBarStatus({ [name]: Math.ceil(nativeEvent.layout.height) }));
  };
}

/** The room to leave at the end of a page: the card of a running session lies over it. */
export const useOngoingAppointmentHeight = () =>
  useAppSelector((state) => state.snackBarStatus.ongoingAppointmentHeight);

export const useSnackBarStatusSelector = () => useAppSelector((state) => state.snackBarStatus);

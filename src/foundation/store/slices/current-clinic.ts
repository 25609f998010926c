/*
 * Keeps the chosen main clinic and sub-clinic, with optional data of the main one. Choosing a main
 * clinic replaces the whole state and so empties the sub-clinic, while choosing a sub-clinic
 * writes both choices into the state that is there.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { useAppSelector } from '../hooks';
import { type LocalizedText } from '../types';

type MainClinicData = {
  _id?: string;
  name?: LocalizedText;
  /** They replace the general price ranges in the budget choices. */
  prices?: { minPrice: number; maxPrice: number }[];
};

export type CurrentClinicState = {
  mainClinic: string | string[];
  mainClinicData?: MainClinicData | null;
  subClinic: string | string[];
};

const initialState: CurrentClinicState = { mainClinic: '', mainClinicData: null, subClinic: '' };

const slice = createSlice({
  // Spelt as the action types have always been.
  name: 'currentClicic',
  initialState,
  reducers: {
    // Builds the state from nothing, so a payload without `mainClinicData` leaves it undefined and
    // the former clinic's prices don't stay.
    setMainClinic: (
      _state,
      { payload }: PayloadAction<Pick<CurrentClinicState, 'mainClinic' | 'mainClinicData'>>,
    ): CurrentClinicState => ({
      mainClinic: payload.mainClinic,
      mainClinicData: payload.mainClinicData,
      subClinic: '',
    }),
    // Leaves `mainClinicData` alone, so the prices last through a change of sub-clinic.
    setSubClinic(state, { payload }: PayloadAction<Pick<CurrentClinicState, 'mainClinic' | 'subClinic'>>) {
      state.mainClinic = payload.mainClinic;
      state.subClinic = payload.subClinic;
    },
    resetClinic: () => initialState,
  },
});

export const currentClinicReducer = slice.reducer;
export const { setMainClinic, setSubClinic, resetClinic } = slice.actions;

export const useCurrentClinic = () => useAppSelector((state) => state.currentClicic);

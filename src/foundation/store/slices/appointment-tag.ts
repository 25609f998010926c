import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { useAppSelector } from '../hooks';

/** How a booking began; the tag travels from the screen that starts it to checkout. */
export const APPOINTMENT_TAGS = {
  NORMAL_SCHEDULED: 'NORMAL_SCHEDULED',
  INSTANT: 'INSTANT',
  COUPLE_THERAPY: 'COUPLE_THERAPY',
  FREE_INSTANT: 'FREE_INSTANT',
  FREE_SCHEDULED: 'FREE_SCHEDULED',
  SELF_DEV: 'SELF_DEV',
  PATIENT_COMMUNITY_APPOINTMENTS: 'PATIENT_COMMUNITY_APPOINTMENTS',
  REBOOK_SINGLE_SCHEDULED: 'REBOOK_SINGLE_SCHEDULED',
  TESTS_APPOINTMENTS: 'TESTS_APPOINTMENTS',
  TREATMENT_PLAN: 'TREATMENT_PLAN',
  FLOW_A: 'FLOW_A',
  FLOW_B: 'FLOW_B',
} as const;

export type AppointmentTag = keyof typeof APPOINTMENT_TAGS;

type AppointmentTagState = { appointmentTag: AppointmentTag | null };

const initialState: AppointmentTagState = { appointmentTag: null };

const slice = createSlice({
  name: 'appointmentTagSlice',
  initialState,
  reducers: {
    setAppointmentTag: (_state, { payload }: PayloadAction<AppointmentTagState>) => payload,
    resetAppointmentTag: () => initialState,
  },
});

export const appointmentTagReducer = slice.reducer;
export const { setAppointmentTag, resetAppointmentTag } = slice.actions;

export const useAppointmentTagSelector = () => useAppSelector((state) => state.appointmentTag.appointmentTag);

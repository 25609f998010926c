import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type AppointmentConsultant, type AppointmentRecord } from '../appointment-types';
import { useAppSelector } from '../hooks';

/** An offer to move an appointment to another consultant. */
export type TransferModelEntry = {
  active: boolean;
  transferDate?: number | string;
  appointmentId: string;
  consultant: { id: string };
  oldConsultant?: string;
};

type TransferAppointmentState = {
  transferAppointmentList: TransferModelEntry[];
  /** The newest active offer. Like the three records below it is empty while there is none. */
  currentTransferAppointment: Partial<TransferModelEntry>;
  currentTransferAppointmentOldConsultant: Partial<AppointmentConsultant>;
  currentTransferAppointmentNewConsultant: Partial<AppointmentConsultant>;
  appointmentData: Partial<AppointmentRecord>;
  openTransferAppointmentModal: boolean;
  openSnakeBar: boolean;
  /** How a transfer ended, until home has told it. */
  showActionMessage?: 'accepted' | 'rejected';
  /** The home tab is the only screen shown. */
  isHalvioHomeScreen: boolean;
};

const initialState: TransferAppointmentState = {
  transferAppointmentList: [],
  currentTransferAppointment: {},
  currentTransferAppointmentOldConsultant: {},
  currentTransferAppointmentNewConsultant: {},
  appointmentData: {},
  openTransferAppointmentModal: false,
  openSnakeBar: false,
  isHalvioHomeScreen: false,
};

const slice = createSlice({
  name: 'transferAppointmentSlice',
  initialState,
  reducers: {
    transferAppointmentManagement: (
      state,
      { payload }: PayloadAction<Partial<TransferAppointmentState>>,
    ) => ({
      ...state,
      ...payload,
    }),
  },
});

export const transferAppointmentReducer = slice.reducer;
export const { transferAppointmentManagement } = slice.actions;

export const useTransferAppointmentSelector = () => useAppSelector((state) => state.transferAppointment);

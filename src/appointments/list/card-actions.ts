import { type AppointmentRecord } from '@/foundation/store';

export type Instructions = {
  /** What the consultant has written. */
  text: string;
  /** The program in which it was written, and the number of the session. */
  program: { name: string; label: string } | null;
};

/** What the cards of the list can open. */
export type CardActions = {
  onPressMessages: (appointment: AppointmentRecord) => Promise<void>;
  onPressRate: (appointment: AppointmentRecord) => void;
  onPressInstructions: (instructions: Instructions) => void;
  /** Chooses the time of an insured follow-up. */
  onPressInsuranceAppointment: (appointment: AppointmentRecord) => void;
  /** Done once the prescription, or the notice in its place, is there. */
  onPressPrescription: (prescriptionId: string) => Promise<void>;
  addToCalendar: (appointment: AppointmentRecord) => Promise<void>;
  onPressFollowUp: () => void;
  /** Of the insurer. */
  onPressPendingApproval: () => void;
};

declare module '@/foundation/contexts' {
  interface ContextValues {
    /** The same functions for as long as the list is there, so that no row is drawn again for them. */
    MyAppointmentsContext: CardActions;
  }
}

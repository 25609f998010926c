import { type RefObject } from 'react';
import { defineContext } from '@/foundation/define-context';
import { getCurrentRoute } from '@/foundation/navigation';
import { type AppointmentRecord } from '@/foundation/store';

export type Instructions = {
  /** What the consultant has written. */
  text: string;
  /** The program in which it was written, and the number of the session. */
  program: { name: string; label: string } | null;
};

/** What the cards of the list open over it. */
export type CardActions = {
  onPressRate: (appointment: AppointmentRecord) => void;
  onPressInstructions: (instructions: Instructions) => void;
  /** Chooses the time of an insured follow-up. */
  onPressInsuranceAppointment: (appointment: AppointmentRecord) => void;
  /** Settles once the prescription, or the notice in its place, is open. */
  onPressPrescription: (prescriptionId: string) => Promise<void>;
  addToCalendar: (appointment: AppointmentRecord) => Promise<void>;
  onPressFollowUp: () => void;
  /** Says that the insurer hasn't answered yet. */
  onPressPendingApproval: () => void;
};

/** Holds the actions in a ref, so that no card is drawn again when a sheet opens or closes. */
export const [MyAppointmentsContext, useMyAppointmentsContext] =
  defineContext<RefObject<CardActions | null>>('MyAppointmentsContext');

export const listPages = ['ongoing-tab', 'closed-tab'] as const;

/**
 * Whether the patient still sees the list. A second tap comes before the next screen has covered it, and would open
 * another one on top.
 */
export const isListInFront = () => listPages.some((page) => page === getCurrentRoute()?.name);

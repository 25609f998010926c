import { defineContext } from '@/foundation/define-context';
import { type ScheduleSlot } from '@/foundation/schedule';
import { type ConsultantProfile, type ConsultantRecord, type SessionDuration } from '@/server/consultants';
import { type LoadedTimes } from '@/shared/calendar/free-times';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { type AlreadyJoined } from '../details/AlreadyJoinedSheet';

/** The state of booking a session of a program, a free session, or one that a company pays for. */
export type ProgramConsultantsState = {
  /** Absent until one is chosen. */
  consultant: ConsultantRecord | ConsultantProfile | undefined;
  setSelectedConsultant: (consultant: ConsultantRecord | ConsultantProfile | undefined) => void;
  showBookingModal: boolean;
  setShowBookingModal: (isShown: boolean) => void;
  /** The length that the program or the company's plan fixes, or else the one that the patient chose. */
  duration: SessionDuration | undefined;
  setDuration: (duration: SessionDuration | undefined) => void;
  schedule: LoadedTimes;
  slot: ScheduleSlot | undefined;
  setSlot: (slot: ScheduleSlot | undefined) => void;
  /** Bounds of the month whose free times are loaded. */
  selectedEndOfMonth: string;
  setSelectedEndOfMonth: (end: string) => void;
  setSelectedStartOfMonth: (start: string) => void;
  /** Takes a program with all that was chosen to checkout, and closes the sheet. A guest signs in first. */
  goToPaymentScreen: (speciality?: string) => void;
  /** The program is being read again for checkout. */
  isHandingOver: boolean;
  /** Opened when the patient has the program already, to ask before it is sold again. */
  already: ReturnType<typeof useSheet<AlreadyJoined>>;
  /** Books at once a session that costs the patient nothing. It never rejects: `problem` shows a failure. */
  bookFreeAppointment: () => Promise<void>;
  isBooking: boolean;
  /** Why the patient can't go on. */
  problem: ReturnType<typeof useSheet<string>>;
};

export const [ProgramConsultantsContext, useProgramConsultantsContext] =
  defineContext<ProgramConsultantsState>('ProgramConsultantsContext');

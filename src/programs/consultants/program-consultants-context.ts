import { defineContext } from '@/foundation/define-context';
import { type ScheduleSlot } from '@/foundation/schedule';
import { type ConsultantProfile, type ConsultantRecord, type SessionDuration } from '@/server/consultants';
import { type LoadedTimes } from '@/shared/calendar/free-times';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { type AlreadyJoined } from '../details/AlreadyJoinedSheet';

/** What is chosen where a session of a program, a free one or one that a company pays for is booked. */
export type ProgramConsultantsState = {
  /** Absent until one is chosen. */
  consultant: ConsultantRecord | ConsultantProfile | undefined;
  setSelectedConsultant: (consultant: ConsultantRecord | ConsultantProfile | undefined) => void;
  showBookingModal: boolean;
  setShowBookingModal: (isShown: boolean) => void;
  /** That of the program or of the company's plan, where these fix one. */
  duration: SessionDuration | undefined;
  setDuration: (duration: SessionDuration | undefined) => void;
  schedule: LoadedTimes;
  slot: ScheduleSlot | undefined;
  setSlot: (slot: ScheduleSlot | undefined) => void;
  /** Bounds of the month whose free times are loaded. */
  selectedEndOfMonth: string;
  setSelectedEndOfMonth: (end: string) => void;
  setSelectedStartOfMonth: (start: string) => void;
  /** Hands a program with all that was chosen to checkout, and closes the sheet. A guest signs in first. */
  goToPaymentScreen: (speciality?: string) => void;
  /** The program is being read anew for checkout. */
  isHandingOver: boolean;
  /** Asks before a program that the patient has is sold again. */
  already: ReturnType<typeof useSheet<AlreadyJoined>>;
  /** Books at once what costs the patient nothing. It doesn't fail towards its caller: `problem` tells. */
  bookFreeAppointment: () => Promise<void>;
  isBooking: boolean;
  /** Why the patient can't go on. */
  problem: ReturnType<typeof useSheet<string>>;
};

export const [ProgramConsultantsContext, useProgramConsultantsContext] =
  defineContext<ProgramConsultantsState>('ProgramConsultantsContext');

import { defineContext } from '@/foundation/define-context';
import { type ScheduleSlot } from '@/foundation/schedule';
import {
  type ConsultantProfile,
  type ConsultantRecord,
  type useConsultantSchedule,
} from '@/server/consultants';

/** What is chosen where a program's or a company's consultants are booked. */
type ProgramConsultantsState = {
  /** An empty record while none is chosen. */
  consultant: Partial<ConsultantRecord>;
  setSelectedConsultant: (consultant: ConsultantRecord | ConsultantProfile | null) => void;
  setShowBookingModal: (isShown: boolean) => void;
  schedule: ReturnType<typeof useConsultantSchedule>;
  slot: ScheduleSlot | null;
  setSlot: (slot: ScheduleSlot | undefined) => void;
  setSelectedStartOfMonth: (start: string) => void;
  setSelectedEndOfMonth: (end: string) => void;
  goToPaymentScreen: (speciality?: string) => void;
};

/** Null until programs and companies can be booked. */
export const [ProgramConsultantsContext, useProgramConsultantsContext] =
  defineContext<ProgramConsultantsState | null>('ProgramConsultantsContext');

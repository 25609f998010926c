import { type ConsultantProfileState } from '@/consultant-profile';
import { useConsultantProfileContext, useProgramConsultantsContext } from '@/foundation/contexts';
import { type ScheduleSlot } from '@/foundation/schedule';

/** What choosing a time needs of the state around the sheet: the profile's, or that of a program's consultants. */
export interface BookingHost extends Pick<
  ConsultantProfileState,
  'schedule' | 'setSlot' | 'setSelectedStartOfMonth' | 'setSelectedEndOfMonth'
> {
  consultant: { scheduleType?: string } | undefined;
  slot: ScheduleSlot | null | undefined;
  /** Without it the sheet begins with the current month. */
  selectedEndOfMonth?: string;
  goToPaymentScreen: (speciality?: string) => void;
}

export function useBookingHost(isProgram: boolean): BookingHost {
  const profile = useConsultantProfileContext();
  const program: BookingHost = useProgramConsultantsContext();
  return isProgram ? program : profile;
}

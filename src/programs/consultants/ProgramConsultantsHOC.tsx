import { type ReactNode } from 'react';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { ProgramConsultantsContext } from './program-consultants-context';
import { useProgramBooking } from './use-program-booking';

/** Holds what is chosen on a consultant's profile, or in a company's list, whose parameters have the same names. */
export function ProgramConsultantsHOC({ children }: { children: ReactNode }) {
  const booking = useProgramBooking(useRouteParams<'consultant-profile'>());
  return <ProgramConsultantsContext value={booking}>{children}</ProgramConsultantsContext>;
}

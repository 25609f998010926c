import { strings } from '@/foundation/strings';
import { type AppointmentRecord } from '@/foundation/store';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { Tickets } from './Tickets';

interface TicketsModalBottomSheetProps {
  state: SheetState;
  appointmentId: string | undefined;
  appointment: AppointmentRecord | null;
}

/** The patient's requests, in a sheet over the present screen. */
export const TicketsModalBottomSheet = ({ state, ...session }: TicketsModalBottomSheetProps) => (
  <Sheet isTall state={state} title={strings.tickets}>
    <Tickets {...session} frame={(list) => list} />
  </Sheet>
);

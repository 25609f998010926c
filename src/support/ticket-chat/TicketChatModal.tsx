import { strings } from '@/foundation/strings';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

interface TicketChatModalProps {
  /** Of `useSheet`, opened with the id of the ticket. */
  state: SheetState<string>;
  animatedValue?: ReportHolder;
}

/** The chat with the staff about one ticket. */
export function TicketChatModal({ state, animatedValue }: TicketChatModalProps) {
  return (
    <Sheet isTall state={state} title={strings.ticketChat} animatedValue={animatedValue}>
      <LaterNotice />
    </Sheet>
  );
}

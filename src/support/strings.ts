import { joinStrings } from '@/foundation/strings/define';
import { supportContactTexts } from './contact/texts';
import { supportHelpTexts } from './help/texts';
import { supportRefundTexts } from './refund/texts';
import { supportTicketChatTexts } from './ticket-chat/texts';
import { supportTicketsTexts } from './tickets/texts';

export const supportStrings = joinStrings(
  supportTicketsTexts,
  supportTicketChatTexts,
  supportHelpTexts,
  supportRefundTexts,
  supportContactTexts,
);

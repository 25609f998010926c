import { joinStrings } from '@/foundation/strings/define';
import { contactsTexts } from './contacts/texts';
import { transactionTexts } from './details/texts';
import { giftTexts } from './gift/texts';
import { homeCardTexts } from './home-card/texts';
import { invoicesTexts } from './invoices/texts';
import { pageTexts } from './page/texts';
import { topUpTexts } from './top-up/texts';
import { transactionsTexts } from './transactions/texts';

/** Each part of the wallet has a file of its own for its texts. */
export const walletStrings = joinStrings(
  pageTexts,
  transactionsTexts,
  transactionTexts,
  topUpTexts,
  giftTexts,
  contactsTexts,
  invoicesTexts,
  homeCardTexts,
);

import { defineContext } from '@/foundation/define-context';
import { type HandleLogOut } from '@/patient-profile/closing/LogoutSection';

interface MoreSheets {
  openIdentityCheck: () => void;
  openDeletion: () => void;
  handleLogOut: HandleLogOut;
}

/** What the rows of the menu open over it. */
export const [MoreSheetsContext, useMoreSheets] = defineContext<MoreSheets>('MoreSheetsContext');

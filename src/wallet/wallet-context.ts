import { defineContext } from '@/foundation/define-context';
import { type WalletTransaction } from '@/server/wallet';

/** What the wallet hands down to its lists. `onItemPressed` opens the details of a movement. */
export const [WalletContext, useWalletContext] = defineContext<{
  onItemPressed: (item: WalletTransaction) => void;
}>('WalletContext');

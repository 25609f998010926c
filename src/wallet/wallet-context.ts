import { defineContext } from '@/foundation/define-context';
import { type WalletTransaction } from '@/server/wallet';

/** What the wallet provides to its lists. `onItemPressed` opens the details of a movement of money. */
export const [WalletContext, useWalletContext] = defineContext<{
  onItemPressed: (item: WalletTransaction) => void;
}>('WalletContext');

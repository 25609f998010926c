import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type WalletRoutes = {
  'my-wallet':
    | {
        wallet?: unknown;
      }
    | undefined;
  walletPage:
    | {
        transaction?: unknown;
      }
    | undefined;
  paymentWalletPage: undefined;
  giftedFromHalvio: undefined;
};

export const walletScreens = defineScreens<WalletRoutes>({
  'my-wallet': LaterScreen,
  walletPage: LaterScreen,
  paymentWalletPage: LaterScreen,
  giftedFromHalvio: LaterScreen,
});

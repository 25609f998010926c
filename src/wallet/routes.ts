import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type WalletRoutes = {
  'my-wallet': { wallet?: number } | undefined;
  /** `transaction` is the id of a transaction whose details open at once. */
  walletPage: { transaction?: string } | undefined;
  paymentWalletPage: undefined;
  giftedFromHalvio: undefined;
};

export const walletScreens = defineScreens<WalletRoutes>({
  'my-wallet': lazy(() => import('./invoices/WalletDetails')),
  walletPage: lazy(() => import('./page/WalletPage')),
  paymentWalletPage: lazy(() => import('./top-up/PaymentWalletPage')),
  giftedFromHalvio: lazy(() => import('./gift/GiftedFromHalvio')),
});

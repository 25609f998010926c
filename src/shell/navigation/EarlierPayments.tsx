import { useEffect } from 'react';
import { useUserId } from '@/foundation/here';
import { storage } from '@/foundation/storage';
import { SENT_GIFTS, SENT_PURCHASES, SENT_TOP_UPS } from '@/server/payments/kept-under';

/** Each is only loaded if there is a payment to follow, which most starts don't have. */
const load = {
  [SENT_PURCHASES]: async () => (await import('@/checkout/purchase/sent-purchases')).sentPurchases,
  [SENT_TOP_UPS]: async () => (await import('@/wallet/top-up/PaymentWalletPage')).sentTopUps,
  [SENT_GIFTS]: async () => (await import('@/wallet/gift/use-gift-payment')).sentGifts,
};

/** Draws nothing. Follows payments from before the app was closed or the page was loaded again. */
export function EarlierPayments() {
  const patientId = useUserId();
  useEffect(() => {
    if (!patientId) return;
    for (const [name, payments] of Object.entries(load)) {
      if (!storage.getString(name)) continue;
      payments().then(
        ({ resume }) => resume(),
        () => {},
      );
    }
  }, [patientId]);
  return null;
}

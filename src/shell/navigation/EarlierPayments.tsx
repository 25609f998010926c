import { useEffect } from 'react';
import { useUserId } from '@/foundation/here';
import { storage } from '@/foundation/storage';
import { SENT_GIFTS, SENT_PURCHASES, SENT_TOP_UPS } from '@/server/payments/kept-under';

/** Most starts have nothing to follow, and do without the code for it. */
const load = {
  [SENT_PURCHASES]: async () => (await import('@/checkout/purchase/sent-purchases')).sentPurchases,
  [SENT_TOP_UPS]: async () => (await import('@/wallet/top-up/PaymentWalletPage')).sentTopUps,
  [SENT_GIFTS]: async () => (await import('@/wallet/gift/use-gift-payment')).sentGifts,
};

/** Draws nothing: goes on following what was paid before the app was closed or the page loaded again. */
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

import { useEffect } from 'react';
import { storage } from '@/foundation/storage';
import { useUserId } from '@/server/account';
import { SENT_GIFTS } from './gift/payment/kept-under';
import { SENT_TOP_UPS } from './top-up/kept-under';

/** Most starts have nothing to follow, and do without the code for it. */
const load = {
  [SENT_GIFTS]: async () => (await import('./gift/payment/sent-gifts')).sentGifts,
  [SENT_TOP_UPS]: async () => (await import('./top-up/sent-top-ups')).sentTopUps,
};

/** Draws nothing: goes on following what was sent before the app was closed or the page loaded again. */
export function EarlierPayments() {
  const patientId = useUserId();
  useEffect(() => {
    if (!patientId) return;
    for (const [name, payments] of Object.entries(load)) {
      if (storage.getString(name))
        payments().then(
          ({ resume }) => resume(),
          () => {},
        );
    }
  }, [patientId]);
  return null;
}

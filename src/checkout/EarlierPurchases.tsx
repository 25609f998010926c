import { useEffect } from 'react';
import { storage } from '@/foundation/storage';
import { useUserId } from '@/server/account';
import { SENT_PURCHASES } from './purchase/kept-under';

/** Draws nothing: goes on following what was bought before the app was closed or the page loaded again. */
export function EarlierPurchases() {
  const patientId = useUserId();
  useEffect(() => {
    // Most starts have nothing to follow, and do without the code for it.
    if (!patientId || !storage.getString(SENT_PURCHASES)) return;
    import('./purchase/sent-purchases').then(({ sentPurchases }) => sentPurchases.resume()).catch(() => {});
  }, [patientId]);
  return null;
}

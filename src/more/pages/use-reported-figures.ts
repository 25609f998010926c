import { useEffect } from 'react';
import { report } from '@/foundation/analytics';
import { moreEvents } from '@/foundation/analytics/events/more';
import { useAppSelector } from '@/foundation/store';
import { useMedicalPrescriptionsCount } from '@/server/medical';
import { useWallet } from '@/server/wallet';

/** Three pages report the balance and the prescriptions, each for itself: the statistics rely on it. */
export function useReportedFigures() {
  const isConnected = useAppSelector((state) => state.network.isConnected);
  const { data: balance } = useWallet();
  const { data: count } = useMedicalPrescriptionsCount(Boolean(isConnected));
  useEffect(() => {
    if (typeof balance === 'number') report(moreEvents.balanceShown, { balance });
  }, [balance]);
  useEffect(() => {
    if (typeof count === 'number') report(moreEvents.prescriptionsCounted, { count });
  }, [count]);
  return { prescriptions: count ?? 0 };
}

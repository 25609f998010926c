import { useState } from 'react';
import { rememberPlace } from '@/foundation/here';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { useNoLoginUser } from '@/server/account';
import { type HalvioPlusPlan, isMemberAlready } from '@/server/membership';

/**
 * Leads to the payment of a plan. A patient who has a membership already sees that instead, and doesn't pay
 * for a second one.
 */
export function useStartPlus() {
  const navigation = useRootNavigation();
  const isGuest = useNoLoginUser();
  const [isBusy, setIsBusy] = useState(false);
  const start = async (plan: HalvioPlusPlan) => {
    if (isBusy) return;
    setIsBusy(true);
    const isStillHere = rememberPlace();
    const isMember = !isGuest && (await isMemberAlready());
    setIsBusy(false);
    if (!isStillHere()) return;
    if (isMember) return navigation.navigate('halvio-plus-details');
    navigation.navigate('payment-screen', {
      isHalvioPlus: true,
      price: plan.price.newPrice,
      halvioPlusItem: plan,
    });
  };
  return { isBusy, start: (plan: HalvioPlusPlan) => void start(plan) };
}

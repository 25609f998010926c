import { useHalvioPlusSubscription } from '@/server/membership';
import { HalvioPlusSubscription, type UsageCardProps } from './HalvioPlusSubscription';

/** Tells members, above the lists where they book, what is left of their free sessions. Nobody else sees it. */
export function HalvioPlusSubscriptionContainer(props: UsageCardProps) {
  const { data, isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  return data && isHalvioPlusSubscribed ? <HalvioPlusSubscription {...props} data={data} /> : null;
}

import { useHalvioPlusSubscription } from '@/server/membership';
import { TivraFloatingComponent } from './TivraFloatingComponent';

/** The breathing app is a present to members. */
export const TivraFloatingComponentWrapper = () =>
  useHalvioPlusSubscription().isHalvioPlusSubscribed ? <TivraFloatingComponent /> : null;

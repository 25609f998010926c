import { type ColorName } from '@/foundation/theme';

interface HalvioPlusSubscriptionContainerProps {
  withBorderRadius?: boolean;
  variant?: ColorName;
}

/** How many of a member's free sessions are used. Draws nothing yet. */
export function HalvioPlusSubscriptionContainer(_card: HalvioPlusSubscriptionContainerProps) {
  return null;
}

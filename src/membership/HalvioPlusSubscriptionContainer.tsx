import { type SharedValue } from 'react-native-reanimated';
import { type ColorName } from '@/foundation/theme';

interface HalvioPlusSubscriptionContainerProps {
  variant?: ColorName;
  withBottomBorder?: boolean;
  withBorderRadius?: boolean;
  withMarginBottom?: boolean;
  /** The card becomes small while the list scrolls through `inputRange`. */
  scrollY?: SharedValue<number>;
  inputRange?: [from: number, to: number];
}

/** How many of a member's free sessions are used. Draws nothing yet. */
export function HalvioPlusSubscriptionContainer(_card: HalvioPlusSubscriptionContainerProps) {
  return null;
}

import { type SharedValue } from 'react-native-reanimated';

interface HalvioPlusSubscriptionContainerProps {
  /** The card becomes small while the list scrolls through `inputRange`. */
  scrollY?: SharedValue<number>;
  inputRange?: [from: number, to: number];
  withBottomBorder?: boolean;
}

/** Holds the place of a member's usage card, which comes with the membership. */
export function HalvioPlusSubscriptionContainer(_props: HalvioPlusSubscriptionContainerProps) {
  return null;
}

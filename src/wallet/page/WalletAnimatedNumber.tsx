import { AnimatedNumber } from '@/ui-kit/text/AnimatedNumber';

interface WalletAnimatedNumberProps {
  /** As it is written: digits roll, everything else stands still. */
  number: string;
  numberHeight: number;
}

/** The total of the wallet, whose digits roll to the next one. */
export const WalletAnimatedNumber = (props: WalletAnimatedNumberProps) => (
  <AnimatedNumber {...props} size={48} delay={100} />
);

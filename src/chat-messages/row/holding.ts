import { type ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import { defineContext } from '@/foundation/define-context';

/** Milliseconds until a message counts as held. */
export const HOLD = 400;

export interface HoldableProps {
  onHold: () => void;
  /** Without it a tap does nothing, except on a link. */
  onPress?: () => void;
  /** What a press does, for screen readers. */
  label?: string;
  isBusy?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** `onHold` for what takes the touch from its message on phones, such as a link. */
export const [HoldContext, useHold] = defineContext<() => void>('Holdable');

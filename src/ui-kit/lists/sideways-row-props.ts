import { type ReactNode, type Ref } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export interface SidewaysRowHandle {
  /** Moves the row to this distance from the side where reading begins. */
  scrollTo: (distance: number, animated: boolean) => void;
}

export interface SidewaysRowProps {
  /** The distance between two cards, at which the row stops. In browsers the cards set `scrollSnapAlign`. */
  snapToInterval?: number;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<SidewaysRowHandle>;
}

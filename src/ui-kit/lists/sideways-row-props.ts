import { type ReactNode, type Ref } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export interface SidewaysRowHandle {
  /** Moves the row, by the distance from the reading start. */
  scrollTo: (distance: number, animated: boolean) => void;
}

export interface SidewaysRowProps {
  /** The row comes to rest at one card: so far is it from one to the next. In browsers the cards set `scrollSnapAlign`. */
  snapToInterval?: number;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<SidewaysRowHandle>;
}

import { type StyleProp, type ViewStyle } from 'react-native';

export interface SweepProps {
  /** Moves to the left if true, otherwise to the right. */
  leftwards: boolean;
  style: StyleProp<ViewStyle>;
}

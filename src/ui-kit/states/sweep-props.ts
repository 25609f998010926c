import { type StyleProp, type ViewStyle } from 'react-native';

export interface SweepProps {
  /** Otherwise to the right. */
  leftwards: boolean;
  style: StyleProp<ViewStyle>;
}

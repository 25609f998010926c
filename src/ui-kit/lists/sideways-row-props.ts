import { type ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export interface SidewaysRowProps {
  contentContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

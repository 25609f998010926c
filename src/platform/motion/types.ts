import { type ReactNode } from 'react';
import { type ViewProps } from 'react-native';

export interface FadeInProps extends ViewProps {
  /** In milliseconds. */
  duration: number;
  children?: ReactNode;
}

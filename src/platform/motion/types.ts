import { type ReactNode } from 'react';
import { type ViewProps } from 'react-native';

export interface FadeInProps extends ViewProps {
  /** In milliseconds. */
  duration: number;
  /** Milliseconds before it begins. Until then the view is invisible. */
  delay?: number;
  children?: ReactNode;
}

import { type ReactNode } from 'react';
import { type ViewProps } from 'react-native';

export interface FadeInProps extends ViewProps {
  /** In milliseconds. */
  duration: number;
  /** Milliseconds before it begins; until then nothing is seen. */
  delay?: number;
  children?: ReactNode;
}

import { type ReactNode } from 'react';
import { width } from '@/foundation/sizing';

export interface StripScrollProps {
  /** The room that the labels of the fixed chips take. */
  itemWidth: number;
  /** Asks the fixed chips to hide their labels, or to show them again. */
  setHide: (hide: boolean) => void;
  children: ReactNode;
}

/** The strip runs on to the edge of the screen. */
export const edge = width(16);

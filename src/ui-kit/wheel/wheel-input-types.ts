import { type RefObject } from 'react';
import { type View } from 'react-native';

/** What is needed to turn a wheel by keyboard, mouse or screen reader. */
export interface WheelInput {
  /** The element around the scroll view. */
  frame: RefObject<View | null>;
  label: string;
  /** The row in the middle, and its text. */
  row: number;
  text: string;
  isLocked: boolean;
  turnTo: (row: number) => void;
  turnBy: (rows: number) => void;
  /** Called when a finger or the mouse takes the wheel. */
  onGrab: () => void;
}

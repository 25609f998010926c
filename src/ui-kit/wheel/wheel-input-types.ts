import { type RefObject } from 'react';
import { type View } from 'react-native';

/** What turning a wheel by keyboard, mouse or screen reader needs to know of it. */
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
  /** A finger or the mouse has the wheel now. */
  onGrab: () => void;
}

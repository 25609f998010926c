import { isIos } from '@/platform/device';
import { currentWindow, statusBarHeight } from '@/platform/window';
import { height } from './scale';

/** The height of a sheet that nearly fills the window; `offset` leaves room for the ongoing-call bar. */
export const getBigModalHeight = (offset: number) =>
  (currentWindow().height + (isIos ? 0 : statusBarHeight)) * 0.93 - offset;

/** Keeps the input of such a sheet above the keyboard. */
export const getBigModalKeyboardVerticalOffset = (offset: number) =>
  currentWindow().height + statusBarHeight - getBigModalHeight(offset) + height(25);

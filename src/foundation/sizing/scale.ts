import { isPhoneApp } from '@/platform/device';
import { designHeight, designWidth, maxScreenHeight, maxScreenWidth } from './start-window';

const widthFactor = maxScreenWidth / designWidth;
const heightFactor = maxScreenHeight / designHeight;
/** Zoom makes a browser's window narrower: letters that went on following it would look the same. */
const fontFactor = (isPhoneApp ? maxScreenWidth : Math.max(maxScreenWidth, 360)) / designWidth;

/** Lengths are written in points of the design canvas; these turn them into points of this device. */
export const width = (points: number) => points * widthFactor;
export const height = (points: number) => points * heightFactor;
/** Fonts follow the width, so that a line holds the same words on every phone. */
export const fontSize = (points: number) => points * fontFactor;
export const widthWithFloor = (points: number) => Math.floor(points * widthFactor);

/** The same two for code that runs on the animation thread. */
export function widthForReAnimated(points: number) {
  'worklet';
  return points * widthFactor;
}

export function heightForReAnimated(points: number) {
  'worklet';
  return points * heightFactor;
}

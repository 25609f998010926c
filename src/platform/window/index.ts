import { Dimensions, type ScaledSize, StatusBar, useWindowDimensions } from 'react-native';

export {
  getInitialOrientation,
  lockToPortrait,
  onOrientation,
  type Orientation,
  unlockOrientation,
} from './orientation';
export { setTranslucentStatusBar } from './status-bar';

type Size = { width: number; height: number };

const size = ({ width, height }: ScaledSize): Size => ({ width, height });

/** The window as it was when the app started; it never changes. */
export const startWindow: Size = size(Dimensions.get('window'));

export const currentWindow = (): Size => size(Dimensions.get('window'));

/** The window now; whoever reads it is drawn again when it changes. */
export const useLiveWindow = (): Size => size(useWindowDimensions());

/** Android tells its height; elsewhere the safe area covers it and this is 0. */
export const statusBarHeight: number = StatusBar.currentHeight ?? 0;

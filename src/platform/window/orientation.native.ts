import * as ScreenOrientation from 'expo-screen-orientation';
import { Dimensions } from 'react-native';
import { type Orientation } from './orientation-types';

export type { Orientation };

const { Orientation: Reported } = ScreenOrientation;

/** The system names landscape after the side of the home button, which is opposite the top of the device. */
const names: Partial<Record<ScreenOrientation.Orientation, Orientation>> = {
  [Reported.PORTRAIT_UP]: 'PORTRAIT',
  [Reported.PORTRAIT_DOWN]: 'PORTRAIT-UPSIDEDOWN',
  [Reported.LANDSCAPE_LEFT]: 'LANDSCAPE-RIGHT',
  [Reported.LANDSCAPE_RIGHT]: 'LANDSCAPE-LEFT',
};

const nameOf = (orientation: ScreenOrientation.Orientation) => names[orientation] ?? 'UNKNOWN';

const { width, height } = Dimensions.get('window');
let latest: Orientation = width > height ? 'UNKNOWN' : 'PORTRAIT';

ScreenOrientation.getOrientationAsync()
  .then((orientation) => (latest = nameOf(orientation)))
  .catch(() => {});

/** The orientation that the device reported last, for screens that are drawn later. */
export const getInitialOrientation = (): Orientation => latest;

export function onOrientation(listener: (orientation: Orientation) => void): () => void {
  const subscription = ScreenOrientation.addOrientationChangeListener(({ orientationInfo }) => {
    latest = nameOf(orientationInfo.orientation);
    listener(latest);
  });
  return () => subscription.remove();
}

export function lockToPortrait() {
  ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP).catch(() => {});
}

export function unlockOrientation() {
  ScreenOrientation.unlockAsync().catch(() => {});
}

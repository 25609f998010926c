import { type Orientation } from './orientation-types';

export type { Orientation };

const names: Record<OrientationType, Orientation> = {
  'portrait-primary': 'PORTRAIT',
  'portrait-secondary': 'PORTRAIT-UPSIDEDOWN',
  'landscape-primary': 'LANDSCAPE-LEFT',
  'landscape-secondary': 'LANDSCAPE-RIGHT',
};

export function getInitialOrientation(): Orientation {
  if (typeof screen === 'undefined' || !screen.orientation) return 'UNKNOWN';
  // A narrow window on a wide screen is laid out like an upright phone.
  if (window.innerHeight >= window.innerWidth) return 'PORTRAIT';
  return names[screen.orientation.type] ?? 'UNKNOWN';
}

export function onOrientation(listener: (orientation: Orientation) => void): () => void {
  const orientation = typeof screen === 'undefined' ? undefined : screen.orientation;
  const changed = () => listener(getInitialOrientation());
  orientation?.addEventListener('change', changed);
  return () => orientation?.removeEventListener('change', changed);
}

/** Browsers only lock full-screen pages. The layout works in every window instead. */
export function lockToPortrait() {}

export function unlockOrientation() {}

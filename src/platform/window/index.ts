import { Dimensions, I18nManager, type ScaledSize, StatusBar, useWindowDimensions } from 'react-native';

export { guardPage } from './guard-page';
export {
  getInitialOrientation,
  lockToPortrait,
  onOrientation,
  type Orientation,
  unlockOrientation,
} from './orientation';
export { prepareStatusBar } from './status-bar';

type Size = { width: number; height: number };

const size = ({ width, height }: ScaledSize): Size => ({ width, height });

/** The window as it was when the app started; it never changes. */
export const startWindow: Size = size(Dimensions.get('window'));

export const currentWindow = (): Size => size(Dimensions.get('window'));

/** The window now. A component that reads it is drawn again when it changes. */
export const useLiveWindow = (): Size => size(useWindowDimensions());

/** The app mirrors its layouts for Arabic itself; phones set to Arabic would mirror them back. */
export function forbidSystemMirroring() {
  I18nManager.allowRTL(false);
  I18nManager.forceRTL(false);
}

/** The second click of a hasty patient hits what the first has opened, and a browser would mark its texts. */
export function forbidMarkingByButtons() {
  if (typeof document === 'undefined') return;
  let isOnButton = false;
  const watch = (event: MouseEvent) => {
    if (event.detail > 1 && isOnButton) event.preventDefault();
    if (event.detail === 1)
      isOnButton = Boolean((event.target as Element).closest('[role=button], [role=tab]'));
  };
  document.addEventListener('mousedown', watch, true);
}

/** Tells a browser's screen reader which language to read. The app sets the direction itself. */
export function setPageLanguage(language: string) {
  if (typeof document !== 'undefined') document.documentElement.lang = language;
}

/** What a browser writes on its tab, and its screen reader says first. */
export function setPageTitle(title: string) {
  if (typeof document !== 'undefined') document.title = title;
}

/** Only Android gives it. It says 0 if a push has started the app without a window. */
const statusBarHeight = StatusBar.currentHeight ?? 0;

/** The height of a window with the status bar above it. Some versions of Android include the bar already. */
export const withStatusBar = (height: number) =>
  Math.min(height + statusBarHeight, Math.max(height, Dimensions.get('screen').height));

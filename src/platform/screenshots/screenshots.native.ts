import {
  allowScreenCaptureAsync,
  disableAppSwitcherProtectionAsync,
  enableAppSwitcherProtectionAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';
import { isIos } from '../device';

const quietly = (change: () => Promise<void>) => void change().catch(() => {});

/** Neither pictures of the window nor its preview among the open apps show anything. Gives a function that ends this. */
export function preventScreenshots(): () => void {
  quietly(preventScreenCaptureAsync);
  // Android hides both at once.
  if (isIos) quietly(enableAppSwitcherProtectionAsync);
  return () => {
    quietly(allowScreenCaptureAsync);
    if (isIos) quietly(disableAppSwitcherProtectionAsync);
  };
}

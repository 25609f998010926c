import {
  allowScreenCaptureAsync,
  disableAppSwitcherProtectionAsync,
  enableAppSwitcherProtectionAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';
import { isIos } from '../device';

const quietly = (change: () => Promise<void>) => void change().catch(() => {});

/** Hides the app from screenshots and from the preview of open apps. Returns a function that ends this. */
export function preventScreenshots(): () => void {
  quietly(preventScreenCaptureAsync);
  // On Android one setting does both.
  if (isIos) quietly(enableAppSwitcherProtectionAsync);
  return () => {
    quietly(allowScreenCaptureAsync);
    if (isIos) quietly(disableAppSwitcherProtectionAsync);
  };
}

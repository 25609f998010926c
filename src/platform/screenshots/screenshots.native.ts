import {
  allowScreenCaptureAsync,
  disableAppSwitcherProtectionAsync,
  enableAppSwitcherProtectionAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';
import { AppState } from 'react-native';
import { isIos } from '../device';

const quietly = (change: () => Promise<void>) => void change().catch(() => {});

let requests = 0;

/** Hides the app from screenshots and from the preview of open apps. Returns a function that ends this. */
export function preventScreenshots(): () => void {
  const keys: string[] = [];
  const prevent = () => {
    // The library ignores a key that it already has.
    const key = String((requests += 1));
    keys.push(key);
    quietly(() => preventScreenCaptureAsync(key));
  };
  prevent();
  // Android may have built another window meanwhile. And a call that was answered on a locked iPhone had none yet.
  const listener = AppState.addEventListener('change', (state) => {
    if (state === 'active') prevent();
  });
  // On Android one setting does both.
  if (isIos) quietly(enableAppSwitcherProtectionAsync);
  return () => {
    listener.remove();
    keys.forEach((key) => quietly(() => allowScreenCaptureAsync(key)));
    if (isIos) quietly(disableAppSwitcherProtectionAsync);
  };
}

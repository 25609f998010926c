import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';

/** Also hides the window from the list of open apps and from recordings. Gives a function that ends this. */
export function preventScreenshots(): () => void {
  void preventScreenCaptureAsync().catch(() => {});
  return () => void allowScreenCaptureAsync().catch(() => {});
}

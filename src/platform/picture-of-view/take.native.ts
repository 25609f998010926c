import { type View } from 'react-native';

let last: string | undefined;

export async function take(view: View): Promise<string> {
  const { captureRef, releaseCapture } = await import('react-native-view-shot');
  // A card may say something about the patient's health; only the newest picture stays in the cache.
  if (last) releaseCapture(last);
  last = await captureRef(view, { format: 'jpg', quality: 1, result: 'tmpfile' });
  return last;
}

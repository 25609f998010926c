import { read } from './service';
import { type Position } from './types';

export type { Position };

/**
 * Where the device is, read once. Nothing when it can't be told, or not within so many milliseconds. Ask for the
 * permission first: this doesn't.
 */
export async function readPosition(limit: number): Promise<Position | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), limit);
  });
  try {
    const position = await Promise.race([read(), tooLate]);
    return position && { latitude: position.latitude, longitude: position.longitude };
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}

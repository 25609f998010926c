import { read } from './service';
import { type Position } from './types';

export type { Position };

/**
 * Reads once where the device is. Gives nothing if that can't be told, or takes longer than `limit`
 * milliseconds. Ask for the permission first: this doesn't.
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

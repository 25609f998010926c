import { pause } from '@/foundation/here';

const RETRY_AFTER = 3000;

/** For parts that draw nothing: there is no button to try again when they fail to arrive. */
export async function untilLoaded<Part>(load: () => Promise<Part>): Promise<Part> {
  for (;;) {
    try {
      return await load();
    } catch {
      await pause(RETRY_AFTER);
    }
  }
}

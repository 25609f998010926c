import { pause } from '@/foundation/here';

const RETRY_AFTER = 3000;

/** For parts that draw nothing, and so have no button to try again. Repeats the load until it works. */
export async function untilLoaded<Part>(load: () => Promise<Part>): Promise<Part> {
  for (;;) {
    try {
      return await load();
    } catch {
      await pause(RETRY_AFTER);
    }
  }
}

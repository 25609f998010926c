import { type Phone } from './journeys';
import { type View, wordsIn } from './seen';

/** Milliseconds after which a screen has surely loaded, and everything has slid in. */
const ARRIVED = 4000;
/** Many sheets tremble for a moment before they stand still. */
const TREMBLES = 1500;

/** Its screen may stay below others. */
const told = new Set<View>();

/**
 * Waits until the screen rests, and names what is laid out without end although nothing moves. Animations may go on:
 * those that are meant hardly ever concern the layout.
 */
export async function lookForRest({ layout: { restless } }: Phone) {
  const latest = performance.now() + ARRIVED;
  while (restless.still() < 100) {
    const { drawing, turning } = restless.lasts();
    const view = restless.last() as unknown as View;
    if (turning > TREMBLES && !told.has(view)) {
      told.add(view);
      return `what stands at "${wordsAt(view)}" is laid out without end, a hair higher and lower`;
    }
    if (performance.now() > latest) {
      return drawing > TREMBLES ? 'React draws without end, and nothing changes' : undefined;
    }
    await new Promise((done) => setTimeout(done, 20));
  }
  return undefined;
}

const wordsAt = (view: View): string => wordsIn(view) || (view.parent ? wordsAt(view.parent) : '');

import { height, width } from '@/foundation/sizing';

/** Room of one day, in points of the device. */
export const DAY = Math.round(width(54));
export const FACE = width(24);

/** Heights of the three levels, on which a face stands with its upper edge. */
const levels = new Map([
  [-1, height(60)],
  [0, height(112)],
  [1, height(194)],
]);
export const MIDDLE = levels.get(0)!;
export const TOP = levels.get(1)!;
export const levelOf = (rank: number) => levels.get(rank) ?? MIDDLE;

/** Milliseconds: when the first line begins, and how long each point of a line takes. */
const FIRST = 500;
const SPEED = 2;

export interface LineValues {
  /** When the line to the next face begins to grow. */
  delay: number;
  /** The line to the next face; the last one has none. */
  line?: {
    duration: number;
    /** The height of its beginning, the middle of the face. */
    bottom: number;
    /** Degrees, positive when it rises. */
    rotateZ: number;
    length: number;
  };
}

type Day = { data?: { mood: { rank: number } } };

/**
 * The lines from each recorded day to the next, drawn one after the other. A day without a record takes its
 * time too, or the next face would appear before the line has reached it.
 */
export function calculateDrawingValues(days: readonly Day[]): LineValues[] {
  let delay = FIRST;
  let angle = 0;
  let hasBegun = false;
  return days.map(({ data }, at) => {
    hasBegun ||= Boolean(data);
    const next = days.findIndex((later, other) => other > at && later.data);
    if (!hasBegun || next < 0) return { delay };

    const begins = delay;
    if (!data) {
      delay += (SPEED * DAY) / Math.cos(angle);
      return { delay: begins };
    }
    const from = levels.get(data.mood.rank);
    const to = levels.get(days[next]!.data!.mood.rank);
    // A mood of an unknown level stands in the middle, and no line leads to it.
    if (from === undefined || to === undefined) return { delay };
    const across = DAY * (next - at);
    const length = Math.hypot(across, to - from);
    angle = Math.atan2(to - from, across);
    const duration = SPEED * length;
    delay += duration;
    return {
      delay: begins,
      line: { duration, bottom: from - FACE / 2, rotateZ: (angle * 180) / Math.PI, length },
    };
  });
}

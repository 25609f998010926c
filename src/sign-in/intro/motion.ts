import { css, linear } from 'react-native-reanimated';

type Spring = { mass: number; stiffness: number; damping: number };

/** Seconds. All springs have come to rest by then. */
const SECONDS = 1.8;
const STEPS = 36;

/** The position of a spring that starts at 0 and rests at 1. It goes a little too far on the way. */
function positionOf({ mass, stiffness, damping }: Spring, seconds: number) {
  const decay = damping / (2 * mass);
  const pace = Math.sqrt(stiffness / mass - decay * decay);
  const swing = Math.cos(pace * seconds) + (decay / pace) * Math.sin(pace * seconds);
  return 1 - Math.exp(-decay * seconds) * swing;
}

/** An animation curve for a value that depends on a spring's position. */
export function alongSpring(spring: Spring, valueAt: (position: number) => number) {
  const values = Array.from({ length: STEPS }, (_, step) =>
    valueAt(positionOf(spring, (SECONDS * step) / STEPS)),
  );
  return linear(...[...values, valueAt(1)].map((value) => Number(value.toFixed(3))));
}

const introSpring: Spring = { mass: 10, stiffness: 350, damping: 85 };

/** Interpolates between points of `[position, value]`. Before the first and after the last it stays level. */
export const between =
  (...points: [position: number, value: number][]) =>
  (position: number) => {
    const next = points.findIndex(([at]) => at > position);
    if (next === 0) return points[0]![1];
    const [toAt, to] = points.at(next)!;
    if (next < 0) return to;
    const [fromAt, from] = points[next - 1]!;
    return from + ((to - from) * (position - fromAt)) / (toAt - fromAt);
  };

const appear = css.keyframes({ from: { opacity: 0 }, to: { opacity: 1 } });
const grow = css.keyframes({ from: { transform: [{ scale: 0.6 }] }, to: { transform: [{ scale: 1 }] } });

const asIs = alongSpring(introSpring, (position) => position);
const fadeLate = alongSpring(introSpring, between([0.1, 0], [0.8, 0.5], [1, 1]));
const fadeEvenly = alongSpring(introSpring, between([0.1, 0], [1, 1]));

const common = { animationDuration: `${SECONDS}s`, animationFillMode: 'backwards' } as const;
const milliseconds = (...delays: number[]) => delays.map((delay) => `${delay}ms` as const);

/** Comes up from below. It can fade in together with another piece, with that one's delay. */
export const riseIn = (distance: number, delay: number, fadeDelay = delay) => ({
  ...common,
  animationName: [
    css.keyframes({
      from: { transform: [{ translateY: distance }] },
      to: { transform: [{ translateY: 0 }] },
    }),
    appear,
  ],
  animationTimingFunction: [asIs, fadeLate],
  animationDelay: milliseconds(delay, fadeDelay),
});

export const growIn = (delay: number) => ({
  ...common,
  animationName: [grow, appear],
  animationTimingFunction: [asIs, fadeEvenly],
  animationDelay: milliseconds(delay, delay),
});

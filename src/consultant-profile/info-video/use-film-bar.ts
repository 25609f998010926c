import { Easing, ReduceMotion, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';

/** How long the bar needs to a new place, in milliseconds. */
const JUMP = 80;

/**
 * The way of the bar from a place in the film, in seconds: at once to where the film is, and from there on to the end at
 * the film's own speed. Nothing to go on to while it is still.
 */
export function barFrom(position: number, duration: number, speed: number, isPlaying: boolean) {
  if (!duration) return { part: 0 };
  const part = Math.min(position / duration, 1);
  const rest = ((duration - position) * 1000) / speed - JUMP;
  return isPlaying && rest > 0 ? { part, rest } : { part };
}

export function useFilmBar() {
  const fraction = useSharedValue(0);
  const aim = (...from: Parameters<typeof barFrom>) => {
    const { part, rest } = barFrom(...from);
    // It tells the time, so it moves for everybody.
    const even = { easing: Easing.linear, reduceMotion: ReduceMotion.Never };
    const jump = withTiming(part, { ...even, duration: JUMP });
    fraction.set(
      rest === undefined
        ? jump
        : withSequence(ReduceMotion.Never, jump, withTiming(1, { ...even, duration: rest })),
    );
  };
  return { fraction, aim };
}

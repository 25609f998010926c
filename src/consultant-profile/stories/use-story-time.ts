import { useEffect, useEffectEvent, useRef } from 'react';
import { cancelAnimation, Easing, ReduceMotion, useSharedValue, withTiming } from 'react-native-reanimated';

interface StoryTime {
  /** Changes whenever a story begins, also when the same one begins again. */
  showing: string;
  /** Milliseconds. */
  duration: number;
  isRunning: boolean;
  onEnd: () => void;
}

/** Ends a story when it has been in sight for its time; a pause takes nothing of it. Gives the part that is over. */
export function useStoryTime({ showing, duration, isRunning, onEnd }: StoryTime) {
  const progress = useSharedValue(0);
  const left = useRef(duration);
  const end = useEffectEvent(onEnd);

  useEffect(() => {
    left.current = duration;
    progress.set(0);
  }, [showing, duration, progress]);

  useEffect(() => {
    if (!isRunning) return undefined;
    const startedAt = Date.now();
    progress.set(
      // It tells the time, so it moves for everybody.
      withTiming(1, { duration: left.current, easing: Easing.linear, reduceMotion: ReduceMotion.Never }),
    );
    const timer = setTimeout(() => end(), left.current);
    return () => {
      clearTimeout(timer);
      cancelAnimation(progress);
      left.current = Math.max(0, left.current - (Date.now() - startedAt));
    };
  }, [showing, duration, isRunning, progress]);

  return progress;
}

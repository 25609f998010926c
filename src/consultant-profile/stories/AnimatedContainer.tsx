/*
 * Fades and scales its children from nothing to full size in 300 ms after mounting. One shared
 * value drives both opacity and scale, and the optional callback runs when the animation has
 * reached its end.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

interface AnimatedContainerProps {
  /** Runs once everything is in its place. */
  callback?: () => void;
  children: ReactNode;
}

/** Lets a picture or film that fills the screen grow into it. */
export function AnimatedContainer({ callback, children }: AnimatedContainerProps) {
  const shown = useSharedValue(0);
  const arrive = useEffectEvent(() => callback?.());
  useEffect(() => {
    const arrived = () => arrive();
    shown.set(
      withTiming(1, { duration: 300, easing: Easing.linear }, (isDone) => {
        'worklet';
        // An animation that is cancelled ends with isDone false and calls nobody. The worklet runs
        // on the UI thread, so the callback has to be scheduled back.
        if (isDone) scheduleOnRN(arrived);
      }),
    );
  }, [shown]);
  const growing = useAnimatedStyle(() => ({ opacity: shown.get(), transform: [{ scale: shown.get() }] }));
  return <Animated.View style={[styles.whole, growing]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ whole: { flex: 1 } });

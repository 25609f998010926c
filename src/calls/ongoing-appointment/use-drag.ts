import { useEffect, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { width } from '@/foundation/sizing';
import { useLiveWindow } from '@/platform/window';

const GLIDE = 500;

/**
 * Where the patient has moved the card to. It can be pushed aside to the left until only its handle is in sight, and
 * up and down, where `highest` is given no further than that.
 */
export function useDrag(place: string, highest?: number) {
  const aside = width(66) - useLiveWindow().width;
  const [isAside, setAside] = useState(false);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const restingX = useSharedValue(0);
  const restingY = useSharedValue(0);
  const isDragged = useSharedValue(false);

  // On another screen the card goes back to the height that is free there.
  useEffect(() => {
    y.set(withTiming(0, { duration: GLIDE }));
    restingY.set(0);
  }, [place, y, restingY]);

  // A window that has become wider or narrower still shows the handle alone.
  useEffect(() => {
    if (!isAside) return;
    x.set(aside);
    restingX.set(aside);
  }, [isAside, aside, x, restingX]);

  const pan = Gesture.Pan()
    .minDistance(10)
    .onBegin(() => {
      isDragged.set(false);
    })
    .onStart(() => {
      isDragged.set(true);
    })
    .onUpdate(({ translationX, translationY }) => {
      x.set(restingX.get() + translationX);
      y.set(restingY.get() + translationY);
    })
    .onEnd(() => {
      const rest = x.get() < aside / 2 ? aside : 0;
      x.set(withSpring(rest));
      restingX.set(rest);
      if (highest !== undefined && (y.get() > 0 || y.get() < -highest)) {
        restingY.set(y.get() > 0 ? 0 : -highest);
        y.set(withSpring(restingY.get()));
      } else {
        restingY.set(y.get());
      }
      scheduleOnRN(setAside, rest !== 0);
    });

  /** A browser takes the end of a drag for a press as well. */
  const unlessDragged = (press: () => void) => () => {
    if (!isDragged.get()) press();
    isDragged.set(false);
  };

  const moving = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }],
  }));
  const handle = useAnimatedStyle(() => {
    const shown = (x.get() / aside - 0.8) / 0.2;
    return { opacity: Math.min(Math.max(shown, 0), 1) };
  });
  const contents = useAnimatedStyle(() => ({
    opacity: Math.min(Math.max(1 - x.get() / (0.8 * aside), 0), 1),
  }));
  const comeBack = () => {
    x.set(withSpring(0, { damping: 10 }));
    restingX.set(0);
    setAside(false);
  };
  return { pan, unlessDragged, moving, contents, handle, isAside, comeBack };
}

export type Drag = ReturnType<typeof useDrag>;

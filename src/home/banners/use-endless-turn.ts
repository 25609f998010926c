import { useEffect, useEffectEvent, useReducer } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { Easing, type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useRtl } from '@/foundation/language';

const turning = { duration: 1100, easing: Easing.out(Easing.cubic) };
/** Long enough to read a card, its arrival included. */
const STAY = 6000;
/** A mouse that lets go still clicks after that. */
const CLICK = 50;

interface EndlessTurn {
  /** The place in the middle. */
  place: number;
  step: { first: number };
  isPlaying: boolean;
  isDragged: SharedValue<boolean>;
  onTurn: (place: number) => void;
}

/** Turns a row by itself and by hand, one place at a time. `position` says what is in the middle on the way. */
export function useEndlessTurn({ place, step: { first }, isPlaying, isDragged, onTurn }: EndlessTurn) {
  const forward = useRtl() ? 1 : -1;
  const position = useSharedValue(place);
  const grabbed = useSharedValue(place);
  const [released, release] = useReducer((times: number) => times + 1, 0);
  useEffect(() => position.set(withTiming(place, turning)), [position, place, released]);

  const goOn = useEffectEvent(() => {
    if (!isDragged.get()) onTurn(place + 1);
  });
  useEffect(() => {
    if (!isPlaying) return undefined;
    const timer = setTimeout(() => goOn(), STAY);
    return () => clearTimeout(timer);
  }, [isPlaying, place, released]);

  const letGo = (steps: number) => {
    if (steps) onTurn(place + steps);
    release();
    setTimeout(() => isDragged.set(false), CLICK);
  };
  const swipe = Gesture.Pan()
    // Whoever scrolls the page may begin on a card.
    .activeOffsetX([-10, 10])
    .failOffsetY([-15, 15])
    .onStart(() => {
      isDragged.set(true);
      grabbed.set(position.get());
    })
    .onUpdate(({ translationX }) => {
      const wanted = grabbed.get() + (forward * translationX) / first;
      position.set(Math.min(Math.max(wanted, place - 1), place + 1));
    })
    .onEnd(({ velocityX }, isDone) => {
      const thrown = isDone ? position.get() - place + (forward * velocityX * 0.2) / first : 0;
      // A third of the way is enough to turn.
      scheduleOnRN(letGo, Math.sign(thrown) * Math.min(Math.floor(Math.abs(thrown) + 2 / 3), 1));
    });
  return { position, swipe };
}

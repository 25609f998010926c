import { useEffect, useReducer } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { Easing, type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useRtl } from '@/foundation/language';
import { swallowClick } from '@/ui-kit/view/swallow-click';

const turning = { duration: 300, easing: Easing.out(Easing.cubic) };

interface SidewaysTurn {
  /** The place of the item in view, in the direction of reading. */
  index: number;
  count: number;
  /** The distance between two items, in points of the device. */
  distance: number;
  /** How many items one swipe may pass. */
  most: number;
  /** Follows the movement. For hosts with marks that follow the finger too. */
  position?: SharedValue<number>;
  /** Called with the item that a finger goes to. If the host doesn't change `index`, the row comes back. */
  onTurn: (index: number) => void;
}

/** A row of items that follows the finger and stops at `index`. `position` tells where it is on the way. */
export function useSidewaysTurn({ index, count, distance, most, onTurn, ...given }: SidewaysTurn) {
  const forward = useRtl() ? 1 : -1;
  const last = count - 1;
  const own = useSharedValue(index);
  const position = given.position ?? own;
  const [released, release] = useReducer((times: number) => times + 1, 0);
  useEffect(() => position.set(withTiming(index, turning)), [position, index, released]);

  const letGo = (at: number) => {
    swallowClick();
    if (at !== index) onTurn(at);
    release();
  };
  const swipe = Gesture.Pan()
    .activeOffsetX([-10, 10])
    .failOffsetY([-15, 15])
    .onUpdate(({ translationX }) => {
      const wanted = index + (forward * translationX) / distance;
      const within = Math.min(Math.max(wanted, index - most, 0), index + most, last);
      // Beyond the ends the row only follows a little.
      position.set(within + (wanted - within) * 0.25);
    })
    .onEnd(({ translationX, velocityX }, isDone) => {
      const thrown = isDone ? (forward * (translationX + velocityX * 0.2)) / distance : 0;
      // Moving by a third of the way is enough.
      const steps = Math.sign(thrown) * Math.min(Math.floor(Math.abs(thrown) + 2 / 3), most);
      scheduleOnRN(letGo, Math.min(Math.max(index + steps, 0), last));
    });
  return { position, swipe };
}

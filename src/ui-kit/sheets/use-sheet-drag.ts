import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { BOTTOM_VALUE, DRAG_START } from './sheet-motion';
import { type SheetSlide } from './use-sheet-slide';

interface SheetDrag {
  slide: SheetSlide;
  visibleHeight: number;
  /** Lower heights at which the sheet can rest as well. */
  stops?: number[];
  staysOpen: boolean;
  /** Called in place of leaving. */
  onRequestClose?: () => void;
}

/**
 * The panel follows the finger. Let go beyond a third of its (lowest) height it leaves, else it springs to the nearest
 * place of rest.
 */
export function useSheetDrag({ slide, visibleHeight, stops = [], staysOpen, onRequestClose }: SheetDrag) {
  const { offset, isLeaving, throwOut, settle } = slide;
  const start = useSharedValue(BOTTOM_VALUE);
  const rests = [0, ...stops.map((stop) => Math.max(0, visibleHeight - stop))];
  const lowest = Math.max(...rests);
  return Gesture.Pan()
    .activeOffsetY([-DRAG_START, DRAG_START])
    .onStart(() => {
      start.set(offset.get());
    })
    .onUpdate(({ translationY }) => {
      if (isLeaving.get()) return;
      offset.set(Math.min(Math.max(start.get() + translationY, 0), visibleHeight + BOTTOM_VALUE));
    })
    .onEnd(({ velocityY }) => {
      if (isLeaving.get()) return;
      const lowered = offset.get();
      if (lowered - lowest > (visibleHeight - lowest) / 3 && !staysOpen) {
        if (onRequestClose) scheduleOnRN(onRequestClose);
        else throwOut(velocityY);
        return;
      }
      const distance = (rest: number) => Math.abs(lowered - BOTTOM_VALUE - rest);
      const nearest = rests.reduce((one, other) => (distance(other) < distance(one) ? other : one));
      settle(lowered > BOTTOM_VALUE ? velocityY : 0, nearest);
    });
}

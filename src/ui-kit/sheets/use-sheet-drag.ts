import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { BOTTOM_VALUE, DRAG_START } from './sheet-motion';
import { type SheetSlide } from './use-sheet-slide';

/** The panel follows the finger; let go beyond a third of its height it leaves, else it springs back. */
export function useSheetDrag(slide: SheetSlide, visibleHeight: number, ignoreClose: boolean) {
  const { offset, isLeaving, throwOut, settle } = slide;
  const start = useSharedValue(BOTTOM_VALUE);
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
      if (offset.get() > visibleHeight / 3 && !ignoreClose) throwOut(velocityY);
      else settle(offset.get() > BOTTOM_VALUE ? velocityY : 0);
    });
}

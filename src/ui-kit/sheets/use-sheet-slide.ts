import { useEffect, useEffectEvent, useRef } from 'react';
import {
  useSharedValue,
  withSpring,
  type WithSpringConfig,
  withTiming,
  type WithTimingConfig,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { BOTTOM_VALUE, slidingOut, slidingIn, settling, thrown } from './sheet-motion';

interface SheetSlideProps {
  show: boolean;
  /** How far down the panel lies when it is out of sight. */
  closedOffset: number;
  spring?: WithSpringConfig;
  onOpened?: () => void;
  onGone: (byUser: boolean) => void;
}

export type SheetSlide = ReturnType<typeof useSheetSlide>;

/**
 * Moves a sheet between open and closed. Every slide can be cut short by another one, which starts where the panel
 * is; only a slide-out that reached its end reports the sheet gone.
 */
export function useSheetSlide({ show, closedOffset, spring, onOpened, onGone }: SheetSlideProps) {
  const offset = useSharedValue(closedOffset);
  const isLeaving = useSharedValue(false);
  const isGone = useRef(false);

  const reportOpened = useRef(onOpened);
  const reportGone = useRef<(byUser: boolean) => void>(undefined);
  useEffect(() => {
    reportOpened.current = onOpened;
    reportGone.current = (byUser) => {
      // The host may have opened the sheet again while the end of its slide was on the way here.
      if (isGone.current || (show && !byUser)) return;
      isGone.current = true;
      onGone(byUser);
    };
  });
  const opened = () => reportOpened.current?.();
  const gone = (byUser: boolean) => reportGone.current?.(byUser);

  const leave = (byUser: boolean, timing: WithTimingConfig) => {
    'worklet';
    isLeaving.set(true);
    offset.set(
      withTiming(closedOffset, timing, (finished) => {
        if (finished) scheduleOnRN(gone, byUser);
      }),
    );
  };

  const follow = useEffectEvent((isWanted: boolean) => {
    if (!isWanted) return leave(false, slidingOut);
    isGone.current = false;
    isLeaving.set(false);
    const finish = () => {
      'worklet';
      // A finger that catches the rising panel ends this slide too, and the contents are wanted then as well.
      if (!isLeaving.get()) scheduleOnRN(opened);
    };
    offset.set(
      spring ? withSpring(BOTTOM_VALUE, spring, finish) : withTiming(BOTTOM_VALUE, slidingIn, finish),
    );
  });
  useEffect(() => follow(show), [show]);

  return {
    offset,
    isLeaving,
    closeByUser: () => {
      if (!isLeaving.get()) leave(true, slidingOut);
    },
    throwOut: (velocity: number) => {
      'worklet';
      leave(true, thrown(closedOffset - offset.get(), velocity));
    },
    /** Springs to where the open panel lies, or to a place of rest that much lower. */
    settle: (velocity: number, lower = 0) => {
      'worklet';
      offset.set(withSpring(BOTTOM_VALUE + lower, settling(velocity)));
    },
  };
}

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
  /** How far down the panel is moved when it is out of sight. */
  closedOffset: number;
  spring?: WithSpringConfig;
  onOpened?: () => void;
  onGone: (byUser: boolean) => void;
}

export type SheetSlide = ReturnType<typeof useSheetSlide>;

/**
 * Opens and closes a sheet. Every movement can be interrupted by another, which starts where the panel is.
 * The sheet has only closed when a movement out of sight has reached its end.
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
      // By the time this is called, the host may have opened the sheet again.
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
      // This also ends when a finger stops the rising panel, and the contents are needed then too.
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
    /** Springs to the place of the open panel, or to a place that much lower. */
    settle: (velocity: number, lower = 0) => {
      'worklet';
      offset.set(withSpring(BOTTOM_VALUE + lower, settling(velocity)));
    },
  };
}

import type BottomSheet from '@gorhom/bottom-sheet';
import { useEffect, useEffectEvent, useRef } from 'react';
import { Keyboard } from 'react-native';
import { Easing, useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { onBackPress } from '@/platform/back';
import { useSinking } from './use-sinking';

/** The even pace of this sheet, for what a spring would draw out. */
export const even = { duration: 320, easing: Easing.ease };

/** By then the sheet is down, whether or not the library has said so. */
const SLIDE = 700;
/** The sheet can't be moved while it still follows the keyboard. */
const KEYBOARD = 400;

interface SnappingClose {
  isOpenModal: boolean;
  openIndex: number;
  isKeyboardUp: boolean;
  /** Runs once before each close, whoever asks for it. */
  onClosing?: () => void;
  onGone: () => void;
}

/** Closes a snapping sheet once, whoever asks for it and however often, and opens it again if the host wants that. */
export function useSnappingClose({ isOpenModal, openIndex, isKeyboardUp, onClosing, onGone }: SnappingClose) {
  const sheet = useRef<BottomSheet>(null);
  /** -1 when closed, 0 at the first snap point. */
  const animatedIndex = useSharedValue(-1);
  const step = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isGone = useRef(false);

  const finish = () => {
    if (isGone.current) return;
    isGone.current = true;
    if (!step.current) onClosing?.();
    onGone();
  };
  // Its spring goes on trembling for most of a second after the sheet is out of sight.
  const sunk = useSinking(finish);
  useAnimatedReaction(
    () => animatedIndex.get(),
    (now, before) => {
      if (before !== null && now < before && now < -0.5) scheduleOnRN(sunk);
    },
  );
  const slideOut = () => {
    step.current = setTimeout(finish, SLIDE);
    sheet.current?.close(even);
  };
  const requestClose = () => {
    if (step.current) return;
    onClosing?.();
    if (!isKeyboardUp) return slideOut();
    Keyboard.dismiss();
    step.current = setTimeout(slideOut, KEYBOARD);
  };

  const follow = useEffectEvent((isWanted: boolean) => {
    if (!isWanted) return requestClose();
    if (!step.current) return;
    clearTimeout(step.current);
    step.current = undefined;
    sheet.current?.snapToIndex(openIndex);
  });
  useEffect(() => follow(isOpenModal), [isOpenModal]);
  useEffect(() => () => clearTimeout(step.current), []);

  const onBack = useEffectEvent(() => {
    requestClose();
    return true;
  });
  useEffect(() => (isOpenModal ? onBackPress(() => onBack()) : undefined), [isOpenModal]);

  return { sheet, animatedIndex, requestClose, finish };
}

import { type ReactNode, useState } from 'react';
import { Keyboard } from 'react-native';
import { useLiveWindow } from '@/platform/window';
import { AppBottomSheet } from './AppBottomSheet';
import { HandelComponent } from './HandelComponent';
import { SheetWindow } from './SheetWindow';
import { pointsOf, type SnapPoint } from './snap-points';
import { useDrawn } from './use-drawn';

export interface AppRnBottomSheetProps {
  isOpenModal: boolean;
  /** Called when the sheet has closed, whoever closed it. */
  onClose: () => void;
  /** Runs before the sheet closes for the user. */
  onClosing?: () => void;
  /** The first is nearly closed and only passed on the way; the sheet opens at the last. */
  snapPoints?: SnapPoint[];
  title?: string;
  backArrow?: boolean;
  noClose?: boolean;
  /** Leaves the screen behind undimmed; a tap there closes the sheet all the same. */
  noOverlay?: boolean;
  /** Shows the sheet above the header and the tab bar. */
  wrappedOnModal?: boolean;
  /** The contents drag the sheet. Lists in them must come from the gesture system to scroll. */
  enableContentPanningGesture?: boolean;
  enablePanDownToClose?: boolean;
  /** What stays free above the sheet. */
  topInset?: number;
  children?: ReactNode;
}

const defaultSnapPoints = ['1', '30%', '50%', '92%'];

/** A sheet with several heights, open while `isOpenModal` is set. */
export function AppRnBottomSheet({ isOpenModal, onClose, onClosing, ...props }: AppRnBottomSheetProps) {
  const { snapPoints = defaultSnapPoints, title, noClose = true, topInset = 0, wrappedOnModal } = props;
  const room = useLiveWindow().height - topInset;
  const [isClosing, setIsClosing] = useState(false);
  const show = isOpenModal && !isClosing;
  const [isDrawn, onGone] = useDrawn(show);
  if (!isDrawn) return null;

  const close = () => {
    if (!show) return;
    onClosing?.();
    Keyboard.dismiss();
    setIsClosing(true);
  };
  const finish = () => {
    onGone();
    setIsClosing(false);
    onClose();
  };
  const stops = snapPoints.slice(1).map((point) => pointsOf(point, room));
  const sheet = (
    <AppBottomSheet
      show={show}
      name={title}
      height={stops.at(-1) ?? room}
      stops={stops}
      // As dark as two layers of 0.3 where the screen's own header stays in sight.
      backdropOpacity={props.noOverlay ? 0 : wrappedOnModal ? 0.3 : 0.51}
      dragsContents={props.enableContentPanningGesture ?? true}
      closesByDrag={props.enablePanDownToClose}
      onRequestClose={close}
      onCloseAnimationFinished={finish}
      hideHandle
      PanGestureComponent={
        <HandelComponent
          showStepTwo={title}
          customTitleText={title}
          noClose={noClose}
          backArrow={props.backArrow}
          onCloseBottomSheet={close}
        />
      }
    >
      {props.children}
    </AppBottomSheet>
  );
  return wrappedOnModal ? <SheetWindow onRequestClose={close}>{sheet}</SheetWindow> : sheet;
}

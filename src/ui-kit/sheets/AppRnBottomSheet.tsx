import { type ReactNode, useState, useEffect, useEffectEvent } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useLiveWindow } from '@/platform/window';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { backArabicSvg, backEnglishSvg } from '@/ui-kit/icons/arrows';
import { AppBottomSheet } from './AppBottomSheet';
import { SheetHeaderRow } from './ModalHeader';
import { useOpenedSheet } from './sheet-state';
import { SheetWindow } from './SheetWindow';
import { pointsOf, type SnapPoint } from './snap-points';

interface AppRnBottomSheetProps {
  isOpenModal: boolean;
  /** Called when the sheet has closed, whether by the user or the host. */
  onClose: () => void;
  /** Called before the user's closing begins. */
  onClosing?: () => void;
  /** The heights. The sheet opens at the last, and only passes through the first, which is nearly closed. */
  snapPoints?: SnapPoint[];
  title?: string;
  backArrow?: boolean;
  noClose?: boolean;
  /** Doesn't dim the screen behind. A tap there still closes the sheet. */
  noOverlay?: boolean;
  /** Shows the sheet above the header and the tab bar. */
  wrappedOnModal?: boolean;
  /** The contents drag the sheet. Lists in them have to be the gesture system's, or they can't scroll. */
  enableContentPanningGesture?: boolean;
  enablePanDownToClose?: boolean;
  /** The free height above the sheet. */
  topInset?: number;
  children?: ReactNode;
}

const defaultSnapPoints = ['1', '30%', '50%', '92%'];

/**
 * A sheet with several heights, open while `isOpenModal` is set.
 * @deprecated Nothing uses it; take `Sheet`.
 */
export function AppRnBottomSheet({ isOpenModal, onClose, onClosing, ...props }: AppRnBottomSheetProps) {
  const { snapPoints = defaultSnapPoints, title, noClose = true, topInset = 0, wrappedOnModal } = props;
  const room = useLiveWindow().height - topInset;
  const [isClosing, setIsClosing] = useState(false);
  const show = isOpenModal && !isClosing;
  const opened = useOpenedSheet({ show, onClose });
  if (!opened) return null;

  const close = () => {
    if (!show) return;
    onClosing?.();
    Keyboard.dismiss();
    setIsClosing(true);
  };
  const finish = () => {
    opened.onCloseAnimationFinished();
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
      // 0.51 is as dark as two layers of 0.3, where the screen's own header isn't covered.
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

interface HandelComponentProps {
  /** Called by the back arrow and by the close button. */
  onCloseBottomSheet: () => void;
  /** Shows the title. */
  showStepTwo?: boolean | string;
  /** "Verify the company code" when empty. */
  customTitleText?: string;
  noClose?: boolean;
  backArrow?: boolean;
  /** Leaves out the grab bar, if this is the header of another sheet. */
  hideArrow?: boolean;
}

/**
 * The top of a sheet: grab bar, back arrow, title and close button.
 * @deprecated Nothing uses it; take `ModalHeader`.
 */
export function HandelComponent(props: HandelComponentProps) {
  const { onCloseBottomSheet, showStepTwo, noClose, backArrow, hideArrow = false } = props;
  const rtl = useRtl();
  const arrow = (
    <AppPressableIcon
      icon={rtl ? backArabicSvg : backEnglishSvg}
      size={20}
      onPress={onCloseBottomSheet}
      touchableProps={{ accessibilityLabel: strings.back }}
    />
  );
  return (
    <View>
      {hideArrow ? null : <View style={styles.bar} />}
      {showStepTwo || backArrow || !noClose ? (
        <SheetHeaderRow
          back={backArrow ? arrow : null}
          title={showStepTwo ? props.customTitleText || strings.verifyCompanyCode : undefined}
          onClose={noClose ? undefined : onCloseBottomSheet}
        />
      ) : null}
    </View>
  );
}

type Own = 'onClosing' | 'enableContentPanningGesture' | 'enablePanDownToClose';

interface AppRnBottomSheetWithExternalClosingProps extends Omit<AppRnBottomSheetProps, Own> {
  /** Runs before every close. */
  doFunkBeforeClosing: () => void;
  /** Set by the host to close the sheet. `setForceClose` clears it when that is done. */
  forceClose: boolean;
  setForceClose: (forceClose: boolean) => void;
}

/**
 * The sheet for hosts that have something to do before it closes.
 * @deprecated Nothing uses it; take `Sheet`.
 */
export function AppRnBottomSheetWithExternalClosing({
  doFunkBeforeClosing,
  forceClose,
  setForceClose,
  isOpenModal,
  ...sheet
}: AppRnBottomSheetWithExternalClosingProps) {
  const prepare = useEffectEvent(doFunkBeforeClosing);
  useEffect(() => {
    if (forceClose) prepare();
  }, [forceClose]);
  useEffect(() => {
    if (forceClose && !isOpenModal) setForceClose(false);
  }, [forceClose, isOpenModal, setForceClose]);
  return (
    <AppRnBottomSheet
      topInset={50}
      {...sheet}
      isOpenModal={isOpenModal && !forceClose}
      onClosing={doFunkBeforeClosing}
    />
  );
}

const styles = StyleSheet.create({
  bar: {
    width: width(48),
    height: height(5),
    borderRadius: width(48),
    marginVertical: height(18),
    alignSelf: 'center',
    backgroundColor: '#CACDD3',
  },
});

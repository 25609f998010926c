import { useEffect, useEffectEvent } from 'react';
import { AppRnBottomSheet, type AppRnBottomSheetProps } from './AppRnBottomSheet';

type Own = 'onClosing' | 'enableContentPanningGesture' | 'enablePanDownToClose';

export interface AppRnBottomSheetWithExternalClosingProps extends Omit<AppRnBottomSheetProps, Own> {
  /** Runs before every close. */
  doFunkBeforeClosing: () => void;
  /** Set by the host to close the sheet; cleared through `setForceClose` once it is closed. */
  forceClose: boolean;
  setForceClose: (forceClose: boolean) => void;
}

/** The sheet for hosts that have something to do before it closes. */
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

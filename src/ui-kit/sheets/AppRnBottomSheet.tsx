import { useEffect, useState } from 'react';
import { strings } from '@/foundation/strings';
import { ErrorWindow } from './ErrorWindow';
import { type SnappingSheet, type SnappingSheetProps } from './SnappingSheet';

export interface AppRnBottomSheetProps extends Omit<SnappingSheetProps, 'onGone'> {
  /** Called when the sheet has closed, whoever closed it. */
  onClose: () => void;
}

// The snapping sheet brings a heavy library, which few screens need and none of the first.
let loaded: typeof SnappingSheet | undefined;
const load = async () => (loaded ??= (await import('./SnappingSheet')).SnappingSheet);

/**
 * A sheet with snap points, open while `isOpenModal` is set. A browser without a connection may not get it; the next
 * opening tries again.
 */
export function AppRnBottomSheet({ onClose, ...sheet }: AppRnBottomSheetProps) {
  const { isOpenModal } = sheet;
  const [Sheet, setSheet] = useState(() => loaded);
  const [visible, setVisible] = useState(isOpenModal);
  const [wasOpen, setWasOpen] = useState(isOpenModal);
  if (isOpenModal !== wasOpen) {
    setWasOpen(isOpenModal);
    if (isOpenModal) setVisible(true);
  }

  const [failed, setFailed] = useState(false);
  useEffect(() => {
    load().then(
      (component) => setSheet(() => component),
      () => setFailed(true),
    );
  }, [visible]);
  if (!visible) return null;

  const hide = () => {
    setVisible(false);
    setFailed(false);
  };
  if (Sheet) {
    const finish = () => {
      hide();
      onClose();
    };
    return <Sheet {...sheet} onGone={finish} />;
  }
  if (!failed) return null;
  return (
    <ErrorWindow
      show={isOpenModal}
      message={strings.makeSureYourConnected}
      onClose={onClose}
      onCloseAnimationFinished={hide}
    />
  );
}

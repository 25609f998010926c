import { useState } from 'react';
import { OpenSheet, type OpenSheetProps } from './OpenSheet';

export interface AppBottomSheetProps extends OpenSheetProps {
  /** Called when the user closes the sheet, after it has slid out; not when `show` turns false. */
  onClose?: () => void;
  /** Called after every close, once the panel is out of sight. */
  onCloseAnimationFinished?: () => void;
}

/**
 * The kit's sheet. It slides up over the screen that draws it while `show` is set, and follows the finger down again.
 * With `useModalState` the host needs no flags of its own.
 */
export function AppBottomSheet({ onClose, onCloseAnimationFinished, ...sheet }: AppBottomSheetProps) {
  const { show } = sheet;
  // One state for both: a host that opens the sheet again just as it has slid out would otherwise get none.
  const [{ wasShown, isMounted }, setState] = useState({ wasShown: show, isMounted: show });
  if (show !== wasShown) setState({ wasShown: show, isMounted: show || isMounted });
  if (!isMounted) return null;

  const finish = (byUser: boolean) => {
    setState((last) => ({ ...last, isMounted: false }));
    if (byUser) onClose?.();
    onCloseAnimationFinished?.();
  };
  return <OpenSheet {...sheet} onGone={finish} />;
}

import { NavigationContext } from '@react-navigation/native';
import { use, useState } from 'react';
import { strings } from '@/foundation/strings';
import { ErrorWindow } from './ErrorWindow';
import { useHostFocused } from './use-host-focused';
import { useModalState } from './use-modal-state';

export interface NoInternetModalProps {
  /** The host's first load is held back until the device is online. */
  show: boolean;
  onClose?: () => void;
  onCloseAnimationFinished?: () => void;
  /** A screen that has nothing to show is left when the user closes the sheet. */
  isGoBack?: boolean;
}

/** Goes by itself when the connection returns; what was held back then loads without being asked again. */
export function NoInternetModal(props: NoInternetModalProps) {
  const { isGoBack = true } = props;
  const navigation = use(NavigationContext);
  const isWanted = useHostFocused(props.show) && props.show;
  const [wasWanted, setWasWanted] = useState(false);
  const sheet = useModalState();
  if (isWanted !== wasWanted) {
    setWasWanted(isWanted);
    if (isWanted) sheet.onShow();
    else sheet.onClose();
  }
  if (!sheet.visible) return null;

  const close = () => {
    props.onClose?.();
    sheet.onClose();
  };
  const finish = () => {
    props.onCloseAnimationFinished?.();
    sheet.onCloseAnimationFinished();
    if (isWanted && isGoBack && navigation?.canGoBack()) navigation.goBack();
  };
  return (
    <ErrorWindow
      show={sheet.show}
      message={strings.makeSureYourConnected}
      buttonTitle={strings.close}
      onClose={close}
      onCloseAnimationFinished={finish}
    />
  );
}

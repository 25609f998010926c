import { NavigationContext } from '@react-navigation/native';
import { use, useState } from 'react';
import { strings } from '@/foundation/strings';
import { ErrorWindow } from './ErrorWindow';
import { useHostFocused } from './use-host-focused';

interface NoInternetModalProps {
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
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed && !isWanted) setIsClosed(false);

  const close = () => {
    props.onClose?.();
    setIsClosed(true);
  };
  const finish = () => {
    props.onCloseAnimationFinished?.();
    if (isWanted && isGoBack && navigation?.canGoBack()) navigation.goBack();
  };
  return (
    <ErrorWindow
      state={{ show: isWanted && !isClosed, onClose: close, onCloseAnimationFinished: finish }}
      message={strings.makeSureYourConnected}
    />
  );
}

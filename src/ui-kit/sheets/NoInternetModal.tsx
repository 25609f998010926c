import { NavigationContext } from '@react-navigation/native';
import { use, useState } from 'react';
import { strings } from '@/foundation/strings';
import { ErrorWindow } from './ErrorWindow';
import { useHostFocused } from './use-host-focused';

interface NoInternetModalProps {
  /** Set while the host's first load waits for a connection. */
  show: boolean;
  onClose?: () => void;
  onCloseAnimationFinished?: () => void;
  /** When the user closes the sheet, this also leaves the screen, which has nothing to show. */
  isGoBack?: boolean;
}

/** Closes by itself when the connection returns. What was waiting then loads without a press. */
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

import { useNavigationState } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReceiverData } from './receiver';
import { SuccessPage } from './SuccessPage';

interface SuccessModalProps {
  state: SheetState<ReceiverData> & { close: (afterwards?: () => void) => void };
}

/** Milliseconds. */
const HASTY = 1000;

/** The success page over the screen that sends gifts. */
export function SuccessModal({ state }: SuccessModalProps) {
  const navigation = useRootNavigation();
  const isFromWallet = useNavigationState(({ routes }) => routes.some(({ name }) => name === 'walletPage'));
  const leave = () => {
    if (navigation.canGoBack()) navigation.goBack();
  };
  const openedAt = useRef(0);
  useEffect(() => {
    if (state.show) openedAt.current = Date.now();
  }, [state.show]);
  // It can rise under a tap that is to close the bank's page. Whoever missed it would send the gift again.
  const onClose = () => {
    if (Date.now() - openedAt.current > HASTY) state.onClose();
  };
  return (
    <Sheet state={{ ...state, onClose }} title={strings.giftSent} hidesTitle isTall>
      {(receiverData) => (
        <SuccessPage
          receiverData={receiverData}
          sendAnother={() => state.close()}
          leaveText={isFromWallet ? strings.back : strings.backToHome}
          onLeave={() => state.close(leave)}
        />
      )}
    </Sheet>
  );
}

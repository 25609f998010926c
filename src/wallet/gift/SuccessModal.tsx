import { useNavigationState } from '@react-navigation/native';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReceiverData } from './receiver';
import { SuccessPage } from './SuccessPage';
import { useUnhurriedClose } from './use-unhurried-close';

interface SuccessModalProps {
  state: SheetState<ReceiverData> & { close: (afterwards?: () => void) => void };
}

/** The success page over the screen that sends gifts. */
export function SuccessModal({ state }: SuccessModalProps) {
  const navigation = useRootNavigation();
  const isFromWallet = useNavigationState(({ routes }) => routes.some(({ name }) => name === 'walletPage'));
  const leave = () => {
    if (navigation.canGoBack()) navigation.goBack();
  };
  const onClose = useUnhurriedClose(state.show, state.onClose);
  return (
    <Sheet state={{ ...state, onClose }} onRequestClose={onClose} title={strings.giftSent} hidesTitle isTall>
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

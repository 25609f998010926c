import { useEffect, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { WalletContext } from '@/foundation/contexts';
import { useCustomInsets } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { type WalletTransaction } from '@/server/wallet';
import { withAccount } from '@/shared/guest-step';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { NoInternet } from '@/ui-kit/states/NoInternet';
import { WalletPaymentInfoModal } from '../details/WalletPaymentInfoModal';
import { WalletLinearGradient } from './WalletAmount';
import { WalletTopTab } from './WalletTopTab';

declare module '@/foundation/contexts' {
  interface ContextValues {
    /** Opens the details of a transaction. */
    WalletContext: { onItemPressed: (item: WalletTransaction) => void };
  }
}

/** The patient's money: what there is, where it came from and where it went. */
export default function WalletPage() {
  const { top, bottom, ongoingCallHeaderHeight } = useCustomInsets();
  const isConnected = useAppSelector((state) => state.network.isConnected);
  const [topupInfo, setTopupInfo] = useState<WalletTransaction>();
  const { show, visible, setModal, onClose, onCloseAnimationFinished } = useModalState();
  const translateYModal = useSharedValue(0);
  const onItemPressed = (item: WalletTransaction) => {
    setTopupInfo(item);
    setModal({ show: true, visible: true });
  };
  // An old notice can bring a guest here.
  useEffect(() => withAccount(() => {}), []);
  // The bar of a call lies on the dark ground above the page.
  const room = ongoingCallHeaderHeight > 0 ? { marginTop: top } : { paddingTop: top };
  return (
    <WalletContext.Provider value={{ onItemPressed }}>
      <AppStatusBar barStyle={show ? 'light-content' : 'dark-content'} translucent />
      <RecedingPage behind={translateYModal} style={[room, { paddingBottom: bottom }]}>
        <WalletLinearGradient outer />
        <AppHeader title={strings.wallet} hideBorder />
        {isConnected ? <WalletTopTab /> : <NoInternet />}
      </RecedingPage>
      {visible && topupInfo ? (
        <WalletPaymentInfoModal
          {...{ show, onClose, onCloseAnimationFinished, translateYModal, topupInfo }}
        />
      ) : null}
    </WalletContext.Provider>
  );
}

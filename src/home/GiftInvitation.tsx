import { View } from 'react-native';
import { lazy } from '@/foundation/lazy';
import { down } from '@/foundation/look';
import { useAppSelector } from '@/foundation/store';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';

const HomeGiftSectionV2 = lazy(() => import('@/wallet/home-card/HomeGiftSectionV2'));

/** The way to a gift, for patients with a connection. */
export function GiftInvitation() {
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const noConnection = useModalState();
  const showErrorModal = () => {
    if (!isConnected) noConnection.onShow();
    return !isConnected;
  };
  return (
    <View style={{ marginTop: down.apart }}>
      <HomeGiftSectionV2 showErrorModal={showErrorModal} />
      <NoInternetModal show={noConnection.show} isGoBack={false} onClose={noConnection.onClose} />
    </View>
  );
}

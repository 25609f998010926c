import { View } from 'react-native';
import { lazy } from '@/foundation/lazy';
import { down } from '@/foundation/look';
import { useAppSettings } from '@/server/account';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';

const HomeGiftSectionV2 = lazy(() => import('@/wallet/home-card/HomeGiftSectionV2'));

export function GiftInvitation() {
  const { isPaused } = useAppSettings();
  const noConnection = useModalState();
  const showErrorModal = () => {
    if (isPaused) noConnection.onShow();
    return isPaused;
  };
  return (
    <View style={{ marginTop: down.apart }}>
      <HomeGiftSectionV2 showErrorModal={showErrorModal} />
      <NoInternetModal show={noConnection.show} isGoBack={false} onClose={noConnection.onClose} />
    </View>
  );
}

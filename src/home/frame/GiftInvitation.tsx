import { lazy } from '@/foundation/lazy';
import { useAppSelector } from '@/foundation/store';

const HomeGiftSectionV2 = lazy(() => import('@/wallet/home-card/HomeGiftSectionV2'));

/** The way to a gift, for patients with a connection. */
export function GiftInvitation({ sayOffline }: { sayOffline: () => void }) {
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const showErrorModal = () => {
    if (!isConnected) sayOffline();
    return !isConnected;
  };
  return <HomeGiftSectionV2 showErrorModal={showErrorModal} />;
}

import { useAppSelector } from '@/foundation/store';
import { useToldOffline } from '@/ui-kit/sheets/use-told-offline';

/**
 * Refuses what needs the server while the device is offline, and says so.
 *
 *   const { displayNoInternetModal, noInternet } = useConnectionCheck();
 *   const follow = () => { if (!displayNoInternetModal()) send(); };
 *   <NoInternetModal {...noInternet} />
 */
export function useConnectionCheck() {
  const isConnected = useAppSelector((state) => state.network.isConnected);
  const [show, setShow] = useToldOffline();
  const displayNoInternetModal = () => {
    if (!isConnected) setShow(true);
    return !isConnected;
  };
  return { displayNoInternetModal, noInternet: { show, onClose: () => setShow(false), isGoBack: false } };
}

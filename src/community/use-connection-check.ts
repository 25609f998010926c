import { useAppSelector } from '@/foundation/store';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

/**
 * Refuses what needs the server while the device is offline, and says so.
 *
 *   const { displayNoInternetModal, noInternet } = useConnectionCheck();
 *   const follow = () => { if (!displayNoInternetModal()) send(); };
 *   <NoInternetModal {...noInternet} />
 */
export function useConnectionCheck() {
  const isConnected = useAppSelector((state) => state.network.isConnected);
  const { show, open, onClose } = useSheet();
  const displayNoInternetModal = () => {
    if (!isConnected) open();
    return !isConnected;
  };
  return { displayNoInternetModal, noInternet: { show: show && !isConnected, onClose, isGoBack: false } };
}

import { useState } from 'react';
import { useAppSelector } from '@/foundation/store';

/**
 * Refuses what needs the server while the device is offline, and says so.
 *
 *   const { displayNoInternetModal, noInternet } = useConnectionCheck();
 *   const follow = () => { if (!displayNoInternetModal()) send(); };
 *   <NoInternetModal {...noInternet} />
 */
export function useConnectionCheck() {
  const isConnected = useAppSelector((state) => state.network.isConnected);
  const [show, setShow] = useState(false);
  // Or the notice would come back by itself the next time that the connection breaks.
  if (isConnected && show) setShow(false);
  const displayNoInternetModal = () => {
    if (!isConnected) setShow(true);
    return !isConnected;
  };
  return { displayNoInternetModal, noInternet: { show, onClose: () => setShow(false), isGoBack: false } };
}

import { BookingOptionsList } from '@/booking/options';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { useHomeParams, useOpenInstant } from './use-open-instant';

/** The ways into a booking. */
export function BookingOptions({ sayOffline }: { sayOffline: () => void }) {
  const navigation = useRootNavigation();
  const { showInstantConsultModal } = useHomeParams();
  return (
    <BookingOptionsList
      setErrorModal={sayOffline}
      setShowInstantConsultModal={useOpenInstant()}
      isInstantWanted={showInstantConsultModal}
      onInstantOpened={() => navigation.setParams({ showInstantConsultModal: false } as object)}
    />
  );
}

import { useRef, useState } from 'react';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { rememberPlace } from '@/foundation/here';
import { navigate } from '@/foundation/navigation';
import { getAppointmentById } from '@/server/appointments';
import { consultantInCache, fetchConsultant } from '@/server/consultants';

type ProfileParams = NonNullable<ReactNavigation.RootParamList['consultant-profile']>;

/** Everything that the profile can be opened with, besides the consultant. */
interface ProfileOpening extends Omit<ProfileParams, 'id' | 'consultantId'> {
  consultantId: string;
  /** The appointment that is being moved to this consultant. */
  transferredAppointmentId?: string;
  /** Called just before the profile opens. */
  onPress?: () => void;
  /** Called when the record has been loaded. Not called if it was in the cache. */
  onFetched?: () => void;
  /** Called with true when the record can't be loaded. */
  setShowErrorModal?: (show: boolean) => void;
}

/**
 * Opens a consultant's profile once its record is in the cache, where the profile reads it. It only opens if
 * the same patient still waits on the same screen.
 */
export function useOpenProfile(opening: ProfileOpening) {
  const { consultantId, transferredAppointmentId, onPress, onFetched, setShowErrorModal, ...params } =
    opening;
  const isBusy = useRef(false);
  const [isOpening, setIsOpening] = useState(false);

  const goToProfile = (transfer?: ProfileParams) => {
    onPress?.();
    navigate('consultant-profile', { id: consultantId, ...params, ...transfer });
  };

  const load = async () => {
    if (!consultantInCache(consultantId)) {
      await fetchConsultant(consultantId);
      report(consultantEvents.profileFetched);
      onFetched?.();
    }
    if (!transferredAppointmentId) return undefined;
    return {
      isTransferred: true,
      isTransferredOtherConsultant: true,
      appointmentId: transferredAppointmentId,
      appointmentData: await getAppointmentById(transferredAppointmentId),
      setShowActionMessage: () => {},
    };
  };

  /** `go` opens the profile in another way, for instance after a sheet has closed. */
  const open = async (go: (transfer?: ProfileParams) => void = goToProfile) => {
    if (isBusy.current) return;
    if (consultantInCache(consultantId) && !transferredAppointmentId) return go();
    const isStillHere = rememberPlace();
    isBusy.current = true;
    setIsOpening(true);
    try {
      const transfer = await load();
      if (isStillHere()) go(transfer);
    } catch {
      if (isStillHere()) setShowErrorModal?.(true);
    } finally {
      isBusy.current = false;
      setIsOpening(false);
    }
  };
  return { isOpening, open };
}

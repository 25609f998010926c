import { useState } from 'react';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { navigate } from '@/foundation/navigation';
import { type AppointmentRecord } from '@/foundation/store/appointment-types';
import { getAppointmentById } from '@/server/appointments';
import { consultantInCache, fetchConsultant } from '@/server/consultants';
import { rememberPlace } from '@/foundation/here';

interface ProfileOpening {
  consultantId: string;
  /** The appointment that is being moved to this consultant. */
  transferredAppointmentId?: string;
  companyId?: string;
  isOffer50Discount?: boolean;
  organizationId?: string;
  /** The profile then leaves out what kind of consultant it is. */
  fromHalvioBusiness?: boolean;
  /** Leads to another session after one that is over. */
  isBookAgain?: boolean;
  /** The session can be given back. */
  isGoldenWarranty?: boolean;
  /** The calendar begins there. */
  selectedDay?: string;
  selectedSlot?: number;
  onPress?: () => void;
  /** Called when the record wasn't in the cache and has come. */
  onFetched?: () => void;
  setShowErrorModal?: (show: boolean) => void;
}

async function fetchProfile(consultantId: string) {
  await fetchConsultant(consultantId);
  report(consultantEvents.profileFetched);
}

/** Opens a consultant's profile once its record is in the cache, where the profile reads it. */
export function useOpenProfile({ consultantId, transferredAppointmentId, ...given }: ProfileOpening) {
  const [isOpening, setIsOpening] = useState(false);

  const goToProfile = (appointmentData?: AppointmentRecord) => {
    const { companyId, isOffer50Discount, organizationId, fromHalvioBusiness, isGoldenWarranty } = given;
    const offer = { companyId, isOffer50Discount, organizationId, fromHalvioBusiness, isGoldenWarranty };
    const { isBookAgain, selectedDay, selectedSlot } = given;
    const common = { id: consultantId, isBookAgain, selectedDay, selectedSlot, ...offer };
    given.onPress?.();
    if (!transferredAppointmentId) return navigate('consultant-profile', common);
    navigate('consultant-profile', {
      ...common,
      isTransferred: true,
      isTransferredOtherConsultant: true,
      appointmentId: transferredAppointmentId,
      appointmentData,
      setShowActionMessage: () => {},
    });
  };

  const open = async () => {
    if (consultantInCache(consultantId) && !transferredAppointmentId) return goToProfile();
    const isStillHere = rememberPlace();
    setIsOpening(true);
    try {
      if (!consultantInCache(consultantId)) {
        await fetchProfile(consultantId);
        given.onFetched?.();
      }
      const appointment = transferredAppointmentId && (await getAppointmentById(transferredAppointmentId));
      if (isStillHere()) goToProfile(appointment || undefined);
    } catch {
      if (isStillHere()) given.setShowErrorModal?.(true);
    } finally {
      setIsOpening(false);
    }
  };
  return { isOpening, open };
}

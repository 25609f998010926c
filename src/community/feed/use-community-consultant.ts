import { report } from '@/foundation/analytics';
import { communityEvents } from '@/foundation/analytics/events/community';
import { useAppDispatch } from '@/foundation/store';
import { setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { strings } from '@/foundation/strings';
import { type ConsultantRecord } from '@/server/consultants';
import { getNearestIdleTime } from '@/server/consultants/nearest-slot';
import { localText } from '@/server/app-types';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';

export const nameOfConsultant = ({ nameV2, name }: ConsultantRecord) => localText(nameV2) || name;

/**
 * Opens the profile of the consultant who wrote something here. A booking from there is counted for the community,
 * unless it began at a reply.
 */
export function useCommunityConsultant(
  consultant: ConsultantRecord | undefined,
  onFailure: () => void,
  { isReply = false } = {},
) {
  const dispatch = useAppDispatch();
  const { open, isOpening } = useOpenProfile({
    consultantId: consultant?._id ?? '',
    setShowErrorModal: onFailure,
  });
  const openConsultant = () => {
    if (!consultant?._id || isOpening) return;
    if (!isReply) {
      dispatch(setAppointmentTag({ appointmentTag: 'PATIENT_COMMUNITY_APPOINTMENTS' }));
      reportPress(consultant);
    }
    void open();
  };
  return { openConsultant, isOpening };
}

function reportPress(consultant: ConsultantRecord) {
  const { nearestIdleTime, allowOnlyOldPatientsBooking } = consultant;
  report(communityEvents.consultantPressed, {
    ...consultant,
    name: nameOfConsultant(consultant),
    typeName: localText(consultant.typeId.name),
    nearestIdleTime: getNearestIdleTime(nearestIdleTime, strings.getLanguage() === 'ar'),
    showNotify: !nearestIdleTime || allowOnlyOldPatientsBooking,
  });
}

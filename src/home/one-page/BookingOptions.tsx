import { useEffect, useEffectEvent } from 'react';
import { useMainClinicChoice } from '@/booking/options/use-clinic-choice';
import { useLinkedClinic } from '@/booking/options/use-linked-clinic';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { useAppDispatch } from '@/foundation/store';
import { setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { strings } from '@/foundation/strings';
import { calendar, clockHands, outline, ring } from '@/ui-kit/icons/draw';
import { useHomeParams, useOpenInstant } from '../frame/use-open-instant';
import { MoreWays } from '../offers/MoreWays';

const scheduledIcon = outline(calendar);
const instantIcon = outline(`${ring}${clockHands}`);

/** Every way to a session, one below the other. */
export function BookingOptions({ sayOffline }: { sayOffline: () => void }) {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const openInstant = useOpenInstant();
  const { showInstantConsultModal } = useHomeParams();
  // No clinic stands here, but links lead to them.
  useLinkedClinic(useMainClinicChoice('home').openClinic, sayOffline);

  /** Another screen has sent the patient here for an instant session. */
  const openWanted = useEffectEvent(() => {
    navigation.setParams({ showInstantConsultModal: false } as object);
    openInstant();
    dispatch(setAppointmentTag({ appointmentTag: 'INSTANT' }));
  });
  useEffect(() => {
    // Coming into view, the home forgets the last booking. This one begins after that.
    if (showInstantConsultModal) queueMicrotask(() => openWanted());
  }, [showInstantConsultModal]);

  return (
    <MoreWays
      first={[
        {
          icon: scheduledIcon,
          color: '#2DCAEC',
          title: strings.counselingSession,
          subTitle: strings.counselingSessionSubtitle,
          type: 'Scheduled',
          open: () => navigation.navigate('consultants-filter-screen'),
          tag: 'NORMAL_SCHEDULED',
        },
        {
          icon: instantIcon,
          color: '#F45843',
          title: strings.instantCounseling,
          subTitle: strings.instantCounselingSubtitle,
          type: 'Instant',
          open: openInstant,
          tag: 'INSTANT',
        },
      ]}
    />
  );
}

import { type SharedValue } from 'react-native-reanimated';
import { HomeBookedAppointmentBanner, HomeTreatmentPlanBanner } from '@/appointments/offers';
import { type HomeCard } from './choose-card';
import { type useOffers } from './use-offers';

interface HomeTreatmentPlanBannerHOCProps {
  card: HomeCard | undefined;
  offers: ReturnType<typeof useOffers>;
  /** Receives the room that the folded banner takes. */
  treatmentPlanBannerHeight: SharedValue<number>;
}

/** What a consultant has prepared for the patient, when it is the turn of one of these. */
export function HomeTreatmentPlanBannerHOC(props: HomeTreatmentPlanBannerHOCProps) {
  const { card, offers, treatmentPlanBannerHeight } = props;
  if (card === 'held' && offers.held) {
    return (
      <HomeBookedAppointmentBanner
        key={offers.held.appointment._id}
        treatmentPlanBannerHeight={treatmentPlanBannerHeight}
        BookedAppointment={offers.held}
      />
    );
  }
  const plan = card === 'program' || card === 'sessions' || card === 'more' ? offers[card] : undefined;
  if (!plan) return null;
  const { id, ...shown } = plan;
  return (
    <HomeTreatmentPlanBanner key={id} treatmentPlanBannerHeight={treatmentPlanBannerHeight} {...shown} />
  );
}

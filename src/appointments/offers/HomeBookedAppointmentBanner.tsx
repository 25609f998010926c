import { type SharedValue } from 'react-native-reanimated';
import { strings } from '@/foundation/strings';
import { BookedAppointmentBanner } from './BookedAppointmentBanner';
import { type HeldAppointment } from './held-session';
import { HomeBanner } from './HomeBanner';

interface HomeBookedAppointmentBannerProps {
  treatmentPlanBannerHeight: SharedValue<number>;
  BookedAppointment: HeldAppointment;
}

export const HomeBookedAppointmentBanner = ({
  treatmentPlanBannerHeight,
  BookedAppointment,
}: HomeBookedAppointmentBannerProps) => (
  <HomeBanner
    picture={BookedAppointment.consultant.profile_image}
    blurhash={BookedAppointment.consultant.profile_image_hash}
    title={strings.thankYouOnJourney}
    subtitle={strings.thankYouOnJourneyMessage}
    treatmentPlanBannerHeight={treatmentPlanBannerHeight}
  >
    {(fold) => <BookedAppointmentBanner BookedAppointment={BookedAppointment} onLaterPressed={fold} />}
  </HomeBanner>
);

import { useIsFocused } from '@react-navigation/native';
import { type SharedValue } from 'react-native-reanimated';
import { strings } from '@/foundation/strings';
import { type ProgramRecord } from '@/server/programs';
import { HomeBanner } from './HomeBanner';
import { type Offer, type OfferedPackage } from './plan-offer';
import { ProgramPlanBanner } from './ProgramPlanBanner';
import { TreatmentPlanBanner } from './TreatmentPlanBanner';

interface HomeTreatmentPlanBannerProps {
  treatmentPlanBannerHeight: SharedValue<number>;
  /** Of a program it may still be on its way. */
  data: Offer | undefined;
  packages?: OfferedPackage[];
  /** What is recommended, in place of single sessions. */
  program?: ProgramRecord;
  /** Of the plan that recommends the program. */
  programTreatmentPlanId?: string;
}

export function HomeTreatmentPlanBanner(props: HomeTreatmentPlanBannerProps) {
  const { treatmentPlanBannerHeight, data, packages = [], program, programTreatmentPlanId } = props;
  const isFocused = useIsFocused();
  const plan = data?.consultantTreatmentPlan;
  return (
    <HomeBanner
      picture={plan?.consultant.profile_image ?? ''}
      blurhash={plan?.consultant.profile_image_hash ?? ''}
      title={program ? strings.thankYouForChoosingMe : strings.withYouOnWellnessJourney}
      subtitle={program ? strings.consultantRecommendedProgramForYou : strings.discountAvailableFor48hours}
      treatmentPlanBannerHeight={treatmentPlanBannerHeight}
    >
      {(fold) =>
        program ? (
          <ProgramPlanBanner
            program={program}
            onLaterPressed={fold}
            isFocused={isFocused}
            programTreatmentPlanId={programTreatmentPlanId}
          />
        ) : data ? (
          <TreatmentPlanBanner packages={packages} data={data} onLaterPressed={fold} />
        ) : null
      }
    </HomeBanner>
  );
}

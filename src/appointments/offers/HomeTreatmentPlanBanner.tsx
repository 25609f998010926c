/*
 * Shows on home what a consultant recommends, either a program or a plan with packages of
 * sessions. A program takes precedence over a plan, and the title and subtitle follow the same
 * choice; with neither, the banner has no body. The banner supplies the function that folds it,
 * and both bodies use it for their later button. The program's body also folds by itself when home
 * is no longer in front, and continues to the choice of a consultant.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { appointmentEvents } from '@/foundation/analytics/events/appointments';
import { across, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useHalvioPlusSubscription } from '@/server/membership';
import { programItem, type ProgramRecord } from '@/server/programs';
import { ProgramCard } from '@/shared/program-card/ProgramCard';
import { OfferBanner } from './OfferBanner';
import { OfferButtons } from './OfferButtons';
import { type Offer, type OfferedPackage } from './plan-offer';
import { TreatmentPlanBanner } from './TreatmentPlanBanner';

interface HomeTreatmentPlanBannerProps {
  treatmentPlanBannerHeight: SharedValue<number>;
  /** May still be loading while a program is recommended. */
  data: Offer | undefined;
  /**
   * Matters only when there is no program; left out, it counts as an empty list.
   */
  packages?: OfferedPackage[];
  /** What is recommended, in place of single sessions. */
  program?: ProgramRecord;
  /** The plan that recommends the program. */
  programTreatmentPlanId?: string;
}

export function HomeTreatmentPlanBanner(props: HomeTreatmentPlanBannerProps) {
  const { treatmentPlanBannerHeight, data, packages = [], program, programTreatmentPlanId } = props;
  const isFocused = useIsFocused();
  // Undefined while the offer is loading. A program can be shown by then, so the picture and its
  // hash have fallbacks instead of holding the banner back.
  const plan = data?.consultantTreatmentPlan;
  return (
    <OfferBanner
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
    </OfferBanner>
  );
}

interface ProgramPlanBannerProps {
  program: ProgramRecord;
  onLaterPressed: () => void;
  /** Home is in front. */
  isFocused: boolean;
  programTreatmentPlanId: string | undefined;
}

/** A program that a consultant recommends. The next step is to choose with whom. */
function ProgramPlanBanner(props: ProgramPlanBannerProps) {
  const { program, onLaterPressed, isFocused, programTreatmentPlanId } = props;
  const navigation = useRootNavigation();
  // `data` can be undefined, in which case the card gets 0 as the membership's percentage.
  const { data, isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  // Calls the latest `onLaterPressed` without making it a dependency. As a dependency, a new
  // function from the parent would run the effect again and fold the banner once more while home
  // is out of sight.
  const fold = useEffectEvent(onLaterPressed);
  // Also runs on mount, so a banner that appears while another page is in front folds at once.
  // Coming back to home doesn't unfold it.
  useEffect(() => {
    if (!isFocused) fold();
  }, [isFocused]);

  // The next page gets the whole program besides its id and duration, and the id of the plan,
  // which stays undefined if no plan was given. The report carries the program's id alone.
  const onContinue = () => {
    report(appointmentEvents.plannedProgramChosen, { programId: program._id });
    navigation.navigate('program-consultants', {
      programId: program._id,
      programDuration: program.duration,
      program,
      programTreatmentPlanId,
    });
  };
  return (
    <View>
      <View {...hiddenFromRecordings} style={styles.card}>
        <ProgramCard
          item={programItem(program)}
          noFavoriteButton
          isFromPlanBanner
          isHalvioPlusSubscribed={isHalvioPlusSubscribed}
          halvioPlusSubscriptionPresentage={data?.amount ?? 0}
          programTreatmentPlanId={programTreatmentPlanId}
        />
      </View>
      <OfferButtons onLaterPressed={onLaterPressed} onContinue={onContinue} />
    </View>
  );
}

/**
 * Has the same width and side padding as the row of `OfferButtons`, so the card lines up with the
 * buttons below it.
 */
const styles = StyleSheet.create({
  card: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.close },
});

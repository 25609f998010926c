import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { useIsBigScreen } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useConsultantProfile } from '@/server/consultants';
import { useHalvioPlusSubscription } from '@/server/membership';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { OfferButtons } from './OfferButtons';
import { PackageTile } from './PackageTile';
import { PlanDetails } from './PlanDetails';
import { firstChoice, type Offer, type OfferedPackage, priceOf } from './plan-offer';
import { ProfileProblem } from './ProfileProblem';
import { useOfferExpired } from './use-offer-expired';
import { useProfileOpening } from './use-profile-opening';

interface TreatmentPlanBannerProps {
  /** Fills a sheet; on home it leaves a part of the page in sight. */
  isModal?: boolean;
  packages: OfferedPackage[];
  data: Offer;
  onLaterPressed: () => void;
}

/** The sessions that a consultant recommends. One package leads on to its booking. */
export function TreatmentPlanBanner(props: TreatmentPlanBannerProps) {
  const { isModal = false, packages, data, onLaterPressed } = props;
  const plan = data.consultantTreatmentPlan;
  const navigation = useRootNavigation();
  const { isBigScreen, screenHeight } = useIsBigScreen();
  const [chosenId, setChosenId] = useState(() => firstChoice(packages, plan.appointmentsCount));
  const offer = useOfferExpired(plan);
  const buyer = useBuyer(plan.consultant._id);
  const profile = useProfileOpening();
  const missing = useModalState();

  const onContinue = () => {
    const { _id: id } = plan.consultant;
    if (!chosenId) return;
    if (!id || !packages.some((one) => one.id === chosenId)) return missing.onShow();
    void profile.load(id, () => {
      onLaterPressed();
      navigation.navigate('consultant-profile', {
        id,
        isFromTreatmeentPlan: true,
        discountAppointmentsDuration: plan.appointmentsDuration,
        isOfferExpired: offer.isExpiredNow(),
        packageId: chosenId,
        consultantTreatmentPlan: plan._id,
      });
    });
  };

  return (
    <View style={isModal ? styles.whole : { maxHeight: screenHeight * 0.66 }}>
      <ScrollView
        {...hiddenFromRecordings}
        showsVerticalScrollIndicator={false}
        style={styles.scroller}
        contentContainerStyle={styles.contents}
      >
        <AppText look="text" variant="GrayBase">
          {strings.withYouOnWellnessJourneyMessage}
        </AppText>
        <Row
          accessibilityRole="radiogroup"
          aria-label={strings.withYouOnWellnessJourney}
          style={styles.tiles}
        >
          {packages.map((one) => (
            <View key={one.id} style={isBigScreen ? styles.half : styles.line}>
              <PackageTile
                offered={one}
                price={priceOf(one, plan, buyer, offer.isExpired)}
                endDate={plan.endDate}
                isChosen={one.id === chosenId}
                onPress={() => setChosenId(one.id === chosenId ? undefined : one.id)}
                onExpired={offer.end}
              />
            </View>
          ))}
        </Row>
        <PlanDetails plan={plan} />
      </ScrollView>
      <OfferButtons
        isReady={Boolean(chosenId)}
        isLoading={profile.isLoading}
        onLaterPressed={onLaterPressed}
        onContinue={onContinue}
      />
      <ProfileProblem modal={profile.problem} />
      <ProfileProblem modal={missing} message={strings.someThingWentWrong} />
    </View>
  );
}

/** What changes a price for this patient and this consultant. */
function useBuyer(consultantId: string) {
  const { data, isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  const { data: consultant } = useConsultantProfile(isHalvioPlusSubscribed ? consultantId : undefined);
  return {
    isHalvioPlusSubscribed,
    amount: data?.amount ?? 0,
    canOffer50PercentDiscount: Boolean(consultant?.canOffer50PercentDiscount),
  };
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  scroller: { flexShrink: 1 },
  contents: { paddingHorizontal: across.edge, paddingVertical: down.edge, gap: down.edge },
  tiles: { flexWrap: 'wrap', justifyContent: 'space-between', rowGap: down.close },
  line: { width: '100%' },
  half: { width: '49%' },
});

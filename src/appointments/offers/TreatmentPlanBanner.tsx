import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useUserId } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { across, corner, down, looks } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { useIsBigScreen } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { countdownLabel, isKey, momentOf } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { asRecord } from '@/server/app-types';
import { useConsultantProfile } from '@/server/consultants';
import { useHalvioPlusSubscription } from '@/server/membership';
import { useFirebaseListener } from '@/server/realtime';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { Amount } from '@/shared/price/Amount';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { isPast, useOfferSeconds } from './countdown';
import { OfferButtons } from './OfferButtons';
import {
  ADDITIONAL,
  firstChoice,
  type Offer,
  type OfferedPackage,
  type OfferedPlan,
  offerPrice,
} from './plan-offer';

interface TreatmentPlanBannerProps {
  /** Fills a sheet; on home it leaves a part of the page in sight. */
  isModal?: boolean;
  packages: OfferedPackage[];
  data: Offer;
  /** For whom the sessions are; empty for the patient. Absent where nobody knows. */
  familyMember?: string;
  onLaterPressed: () => void;
}

/** The sessions that a consultant recommends. One package leads on to its booking. */
export function TreatmentPlanBanner(props: TreatmentPlanBannerProps) {
  const { isModal = false, packages, data, familyMember, onLaterPressed } = props;
  const plan = data.consultantTreatmentPlan;
  const navigation = useRootNavigation();
  const { isBigScreen, screenHeight } = useIsBigScreen();
  const [chosenId, setChosenId] = useState(() => firstChoice(packages, plan.appointmentsCount));
  const offer = useOfferExpired(plan);
  const buyer = useBuyer(plan.consultant._id);
  const failed = useSheet();
  const missing = useSheet();
  const profile = useOpenProfile({
    consultantId: plan.consultant._id,
    setShowErrorModal: () => failed.open(),
  });

  const onContinue = () => {
    const { _id: id } = plan.consultant;
    if (!chosenId) return;
    if (!id || !packages.some((one) => one.id === chosenId)) return missing.open();
    void profile.open(() => {
      onLaterPressed();
      navigation.navigate('consultant-profile', {
        id,
        isFromTreatmeentPlan: true,
        discountAppointmentsDuration: plan.appointmentsDuration,
        isOfferExpired: offer.isExpiredNow(),
        offerEndsAt: momentOf(plan.endDate),
        packageId: chosenId,
        consultantTreatmentPlan: plan._id,
        familyMember,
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
                price={offerPrice(one, plan, buyer, offer.isExpired)}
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
        isLoading={profile.isOpening}
        onLaterPressed={onLaterPressed}
        onContinue={onContinue}
      />
      <ErrorWindow state={failed} message={strings.errorWhenLoadingConsultant} />
      <ErrorWindow state={missing} message={strings.someThingWentWrong} />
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

interface PackageTileProps {
  offered: OfferedPackage;
  price: ReturnType<typeof offerPrice>;
  endDate: string | number | undefined;
  isChosen: boolean;
  onPress: () => void;
  onExpired: () => void;
}

/** One package: how many sessions it has, what they cost and what the patient saves. */
function PackageTile({ offered, price, endDate, isChosen, onPress, onExpired }: PackageTileProps) {
  const { numberOfAppointments: count } = offered;
  const end = useRtl() ? styles.atLeft : styles.atRight;
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      activeOpacity={0.8}
      onPress={onPress}
      style={styles.tile}
    >
      <Row
        alignItems="center"
        variant="WhiteBase"
        borderVariant={isChosen ? 'Support-3/Base' : 'Gray03'}
        style={styles.box}
      >
        <View style={styles.words}>
          <AppText look="text" strong>
            {count === 1 ? strings.oneSession : strings.packageSessions(count)}
          </AppText>
          {price.discount > 0 ? (
            <AppText look="note" style={styles.saving}>
              {String(strings.formatString(strings.savePercentage, { number: price.discount }))}
            </AppText>
          ) : null}
        </View>
        <View style={styles.amounts}>
          {price.discount > 0 ? (
            <View style={styles.former}>
              <Amount look="note" variant="GrayBase">
                {price.full}
              </Amount>
              <VariantView variant="GrayBase" style={styles.stroke} />
            </View>
          ) : null}
          <Amount weight="700">{price.price}</Amount>
        </View>
      </Row>
      {price.endsWithOffer && endDate ? (
        <VariantView variant={isChosen ? 'Support-3/Base' : 'Support-3/03'} style={[styles.time, end]}>
          <ValidTo date={endDate} selected={isChosen} setIsOfferExpired={onExpired} />
        </VariantView>
      ) : null}
    </Touchable>
  );
}

const TIME = 24;

type Written = { additionalDetails?: string; treatmentDetails?: string; treatmentPlanGoal?: string };

/** What the consultant has written to a recommendation; `before` stands above it. */
export function PlanDetails({
  plan,
  before = [],
}: {
  plan: Written;
  before?: [label: string, text: string][];
}) {
  const facts = [
    ...before,
    [strings.additionalDetails, plan.additionalDetails],
    [strings.treatmentDetails, plan.treatmentDetails],
    [strings.treatmentGoal, plan.treatmentPlanGoal],
  ];
  return facts.map(([label, text]) =>
    text ? (
      <View key={label} style={styles.fact}>
        <AppText look="text" strong>
          {label}
        </AppText>
        <AppText look="text" variant="GrayBase">
          {text}
        </AppText>
      </View>
    ) : null,
  );
}

interface ValidToProps {
  date: string | number | Date;
  /** Stands on a coloured ground. */
  selected: boolean;
  setIsOfferExpired: (isExpired: boolean) => void;
  size?: number;
}

/** How long an offer still stands. */
export function ValidTo({ date, selected, setIsOfferExpired, size = looks.tiny.size }: ValidToProps) {
  const left = useOfferSeconds(date);
  const tell = useEffectEvent(() => setIsOfferExpired(true));
  useEffect(() => {
    if (!left) tell();
  }, [left]);
  return (
    <AppText size={size} variant={selected ? 'white' : 'Support-3/Base'}>
      {`${strings.endsIn} ${countdownLabel(left)}`}
    </AppText>
  );
}

/** Whether the consultant has taken the plan back. Until the database answers, the plan counts as standing. */
function useIsWithdrawn(planId: string) {
  const userId = useUserId();
  const [plans, setPlans] = useState<string[]>();
  useFirebaseListener(() => {
    if (!isKey(userId) || planId === ADDITIONAL) return undefined;
    return onValue(`treatment-plans/${userId}`, (node) => setPlans(Object.keys(asRecord(node))));
  }, [userId, planId]);
  return planId !== ADDITIONAL && plans !== undefined && !plans.includes(planId);
}

/** Whether the extra discount of an offer is gone. The countdown says when its time is up. */
function useOfferExpired({ _id, endDate }: OfferedPlan) {
  const isWithdrawn = useIsWithdrawn(_id);
  const [endedAt, setEndedAt] = useState(() => (isPast(endDate) ? endDate : undefined));
  const hasEnded = endedAt !== undefined && endedAt === endDate;
  return {
    isExpired: isWithdrawn || hasEnded,
    /** The phone may have slept through the last ticks. */
    isExpiredNow: () => isWithdrawn || isPast(endDate),
    end: () => setEndedAt(endDate),
  };
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  scroller: { flexShrink: 1 },
  contents: { paddingHorizontal: across.edge, paddingVertical: down.edge, gap: down.edge },
  tiles: { flexWrap: 'wrap', justifyContent: 'space-between', rowGap: down.close },
  line: { width: '100%' },
  half: { width: '49%' },
  tile: { borderRadius: corner.box, paddingTop: TIME / 2 },
  box: {
    borderWidth: 1,
    borderRadius: corner.box,
    gap: across.near,
    paddingHorizontal: across.edge,
    paddingVertical: down.edge,
    minHeight: 84,
  },
  words: { flex: 1, gap: down.tight },
  saving: { color: '#0B7D46' },
  amounts: { alignItems: 'flex-end', gap: down.tight },
  former: { justifyContent: 'center' },
  stroke: { position: 'absolute', left: 0, right: 0, height: 1 },
  time: {
    position: 'absolute',
    top: 0,
    height: TIME,
    justifyContent: 'center',
    paddingHorizontal: across.close,
    borderRadius: corner.field,
  },
  atRight: { right: across.near },
  atLeft: { left: across.near },
  fact: { gap: down.tight },
});

import { useEffect, useLayoutEffect, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { type SharedValue, useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { HomeBookedAppointmentBanner, HomeTreatmentPlanBanner } from '@/appointments/offers';
import { TransferAppointmentHOC } from '@/appointments/transfer';
import { useDrag } from '@/calls/ongoing-appointment';
import { FirstTimePromoCode } from '@/checkout';
import { OngoingSupportGroup } from '@/events-courses/home';
import { useUserId } from '@/foundation/here';
import { across } from '@/foundation/look';
import { useSnackBarStatusSelector } from '@/foundation/store/slices/snack-bar-status';
import { ZiriduMedicalTestBottomSheet } from '@/medical/home';
import { useLiveWindow } from '@/platform/window';
import { VainWait } from '@/shared/sessions/VainWait';
import { type HomeCard } from './choose-card';
import { PatientProfileSnackBar } from './PatientProfileSnackBar';
import { UpcomingAppointment } from './UpcomingAppointment';
import { useBottomCard } from './use-bottom-card';
import { type useOffers } from './use-offers';

interface HomeBottomProps {
  /** Is told how much of the page is covered. */
  setRoom: (height: number) => void;
}

/** The one card at the lower edge of home. Guests have none. */
export function HomeBottom({ setRoom }: HomeBottomProps) {
  const userId = useUserId();
  return userId ? <PatientBottom key={userId} setRoom={setRoom} /> : null;
}

function PatientBottom({ setRoom }: HomeBottomProps) {
  const [userDisable, setUserDisable] = useState(false);
  const drag = useDrag('home', useLiveWindow().height / 2);
  const { card, order, offers, group, session, asksProfile, vain } = useBottomCard(
    userDisable || drag.isAside,
  );
  const treatmentPlanBannerHeight = useSharedValue(0);
  const cardHeight = useCardHeight(card, treatmentPlanBannerHeight);
  const [barsHeight, setBarsHeight] = useState(0);
  const room = cardHeight + barsHeight;
  useEffect(() => setRoom(room), [room, setRoom]);
  useEffect(() => () => setRoom(0), [setRoom]);

  const reportHeight = ({ nativeEvent }: LayoutChangeEvent) =>
    treatmentPlanBannerHeight.set(nativeEvent.layout.height);
  // Once it is pushed aside, its handle stays above the card that has taken its place.
  const isProfileShown = card === 'profile' || (asksProfile && drag.isAside && card === 'next');
  const news = vain ? <VainWait session={vain} /> : null;
  const own =
    card === 'vain' ? (
      news
    ) : card === 'group' && group ? (
      <OngoingSupportGroup event={group} />
    ) : card === 'next' && session ? (
      <UpcomingAppointment key={session._id} appointment={session} />
    ) : card === 'promo' ? (
      <FirstTimePromoCode />
    ) : null;
  return (
    <View style={styles.layer}>
      <View
        style={[styles.place, { bottom: cardHeight }]}
        onLayout={({ nativeEvent }) => setBarsHeight(nativeEvent.layout.height)}
      >
        <TransferAppointmentHOC />
        {card === 'vain' ? null : news}
        {isProfileShown && !userDisable ? (
          <PatientProfileSnackBar drag={drag} onClose={() => setUserDisable(true)} />
        ) : null}
      </View>
      {order ? (
        <ZiriduMedicalTestBottomSheet
          {...order}
          isShown={card === 'laboratory'}
          treatmentPlanBannerHeight={treatmentPlanBannerHeight}
        />
      ) : null}
      <HomeTreatmentPlanBannerHOC
        card={card}
        offers={offers}
        treatmentPlanBannerHeight={treatmentPlanBannerHeight}
      />
      {own ? (
        <View key={card} style={[styles.place, styles.lowest]} onLayout={reportHeight}>
          {own}
        </View>
      ) : null}
    </View>
  );
}

/** The room that the card takes. The running session and the survey lie over other tabs too and are drawn there. */
function useCardHeight(card: HomeCard | undefined, reported: SharedValue<number>) {
  const { ongoingAppointmentHeight, patientSurveyHeight } = useSnackBarStatusSelector();
  const [own, setOwn] = useState(0);
  useAnimatedReaction(
    () => reported.get(),
    (now, before) => {
      if (now !== before) scheduleOnRN(setOwn, now);
    },
  );
  // Before the next card is measured.
  useLayoutEffect(() => () => reported.set(0), [card, reported]);
  if (card === 'running') return ongoingAppointmentHeight && ongoingAppointmentHeight + across.edge;
  return card === 'survey' ? patientSurveyHeight : own;
}

interface HomeTreatmentPlanBannerHOCProps {
  card: HomeCard | undefined;
  offers: ReturnType<typeof useOffers>;
  /** Receives the room that the folded banner takes. */
  treatmentPlanBannerHeight: SharedValue<number>;
}

/** What a consultant has prepared for the patient, when it is the turn of one of these. */
function HomeTreatmentPlanBannerHOC(props: HomeTreatmentPlanBannerHOCProps) {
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

const styles = StyleSheet.create({
  // It comes before the page in the code, where keyboards and screen readers find it first.
  layer: { ...StyleSheet.absoluteFill, zIndex: 1, pointerEvents: 'box-none' },
  place: { position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none' },
  lowest: { bottom: 0 },
});

import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSingleOnly, useConsultantProfileContext } from '@/consultant-profile';
import { type ConsultantProfileParams } from '@/consultant-profile/routes';
import { report } from '@/foundation/analytics';
import { bookingEvents } from '@/foundation/analytics/events/booking';
import { vibrate } from '@/foundation/constants';
import { useTimer } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { useRemoveScreen } from '@/foundation/navigation/hooks';
import { slotInServerTime } from '@/foundation/schedule';
import { useAppDispatch } from '@/foundation/store';
import { hideSnakBars, showSnakBars } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { sessionLength } from '@/foundation/text';
import { useProgramConsultantsContext } from '@/programs/consultants/program-consultants-context';
import { useNoLoginUser } from '@/server/account';
import { type SessionDuration, useGetDurations } from '@/server/consultants';
import { monthBounds } from '@/shared/calendar/days';
import { useFreeTimes } from '@/shared/calendar/free-times';
import { TimeSummary } from '@/shared/calendar/TimeSummary';
import { Amount } from '@/shared/price/Amount';
import { calculateCost } from '@/shared/price/session-price';
import { useIsOfferExpired } from '@/shared/price/use-is-offer-expired';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { useTurning } from '@/ui-kit/pages/use-turning';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useOpenedSheet } from '@/ui-kit/sheets/sheet-state';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { ChoicePage, FreeSession, TimePage } from './BookingPages';
import { bookingKind, type BookingKind, freeMinutes, useChoices } from './choices';
import { BackLabel, ConsultModalFooter } from './ConsultModalFooter';

export interface ConsultModalProps {
  /** What the profile was opened for. */
  route: ConsultantProfileParams;
  show: boolean;
  setShow: (show: boolean) => void;
  /** Receives how far the sheet is open, for the `RecedingPage` behind it. */
  translateY: ReportHolder;
  /** Books a program's consultant, with the state of `ProgramConsultantsContext`. */
  isProgram?: boolean;
  /** An appointment moves to this consultant. */
  isTransferred?: boolean;
}

/** Milliseconds. */
const SLIDING_OUT = 500;

/** The sheet in which a session with one consultant is chosen. It stands on the consultant's profile. */
export function ConsultModal(props: ConsultModalProps) {
  const { route, show, setShow, translateY, isProgram = false, isTransferred } = props;
  const profile = useConsultantProfileContext();
  const given = { isProgram, isTransferred, isPlanGone: useIsPlanGone(route) };
  const removeProfile = useRemoveScreen();
  const leaving = useTimer();
  // The profile was opened for the sheet alone, which shows once.
  const [isFromFlowB, setFromFlowB] = useState(Boolean(route.isFromFlowB));
  const close = (isBooked = false) => {
    setShow(false);
    setFromFlowB(false);
    // Checkout comes back here when the time is taken.
    if (isFromFlowB && !isBooked) leaving.start(removeProfile, SLIDING_OUT);
  };
  const sheet = useOpenedSheet({ show, onClose: close });
  useHiddenSnackBars(show);
  useOpening(route, () => {
    if (!isProgram) setShow(true);
  });

  if (!sheet) return null;
  return (
    <BookingSheet
      route={route}
      sheet={sheet}
      translateY={translateY}
      opening={bookingKind({ ...profile, selectedPackage: undefined }, route, given)}
      chosen={bookingKind(profile, route, given)}
      isFromFlowB={isFromFlowB}
      onClose={close}
    />
  );
}

function useHiddenSnackBars(isHidden: boolean) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!isHidden) return undefined;
    dispatch(hideSnakBars());
    return () => void dispatch(showSnakBars());
  }, [isHidden, dispatch]);
}

/** Whether the package or length of a plan's offer isn't sold any more: the patient then chooses as usual. */
function useIsPlanGone(route: ConsultantProfileParams) {
  const { isFromTreatmeentPlan, discountAppointmentsDuration, packageId } = route;
  const { data: packages } = useConsultantProfileContext().packages;
  const { data: durations } = useGetDurations(Boolean(isFromTreatmeentPlan));
  if (!isFromTreatmeentPlan || !packages?.length || !durations?.length) return false;
  const isOffered =
    packages.some(({ id }) => id === packageId) &&
    durations.some(({ duration }) => duration === discountAppointmentsDuration);
  return !isOffered;
}

/** An offer or a chosen length leads to the profile for the sheet alone: it opens without a tap, once. */
function useOpening({ isFromTreatmeentPlan, isFromFlowB }: ConsultantProfileParams, open: () => void) {
  const isKnown = Boolean(useConsultantProfileContext().packages.data?.length);
  const isWanted = isKnown && Boolean(isFromTreatmeentPlan || isFromFlowB);
  const openNow = useEffectEvent(open);
  useEffect(() => {
    if (isWanted) openNow();
  }, [isWanted]);
}

interface BookingSheetProps {
  /** What the profile was opened with. */
  route: ConsultantProfileParams;
  sheet: SheetState;
  translateY: ReportHolder;
  /** What is booked as long as nothing is chosen. */
  opening: BookingKind;
  /** What is booked with the package that is chosen by now. */
  chosen: BookingKind;
  /** The length came with the patient, so the sheet begins with the times and doesn't go back from them. */
  isFromFlowB: boolean;
  onClose: (isBooked?: boolean) => void;
}

type SheetPage = 'choices' | 'times';

/** The opened booking sheet. Everything that is chosen in it stays with its host. */
function BookingSheet(props: BookingSheetProps) {
  const { route, sheet, translateY, opening, chosen, isFromFlowB, onClose } = props;
  const profile = useConsultantProfileContext();
  const program = useProgramConsultantsContext();
  const pages: SheetPage[] = opening === 'usual' ? ['choices', 'times'] : ['times'];
  const [wanted, setPage] = useState<SheetPage>(isFromFlowB ? 'times' : 'choices');
  const at = Math.max(0, pages.indexOf(wanted));
  const page = pages[at]!;
  // A tap on another package is no decision yet, so the page that the patient looks at stays as it is.
  const kind = page === 'choices' ? opening : chosen;
  // A time is chosen in the state around the sheet: the profile's, or that of a program's consultants.
  const isProgram = kind === 'program';
  const host = isProgram ? program : profile;
  const { schedule, slot } = host;
  const { duration, selectedPackage } = profile;
  const isGuest = useNoLoginUser();
  const choices = useChoices(kind, route, opening);
  const times = useFreeTimes({
    schedule,
    lengthId: duration?._id,
    isFixed: host.consultant?.scheduleType === 'FIXED',
    month: host.selectedEndOfMonth,
    onMonthChange(month) {
      const { start, end } = monthBounds(month);
      host.setSelectedStartOfMonth(start);
      host.setSelectedEndOfMonth(end);
    },
    slot,
    setSlot: host.setSlot,
    wanted: { day: route.selectedDay, minute: route.selectedSlot },
  });

  // Every step is counted, even the last one, because the sheet stays open while a guest signs in.
  const [steps, setSteps] = useState(0);
  const isTurning = useTurning(steps);

  useLostTime(Boolean(route.goToSchedulePageAndRefetch), () => {
    void schedule.refetch();
    if (duration && selectedPackage) setPage('times');
  });

  const isFreeChosen = page === 'choices' && chosen === 'freeWithPlus';
  const hasSession = kind === 'program' || isFreeChosen || Boolean(choices.hasLength && selectedPackage);
  const isReady = !isTurning && hasSession && (page === 'choices' || (Boolean(slot) && !schedule.isFetching));
  const { price, isMemberPrice } = useSheetPrice(route);

  const handleOnBack = () => {
    if (isTurning) return;
    if (at === 0 || isFromFlowB) return onClose();
    setSteps(steps + 1);
    setPage('choices');
  };
  const next = () => {
    if (isTurning) return;
    report(at > 0 || kind === 'insured' ? bookingEvents.timeChosen : bookingEvents.packageChosen);
    if (!isReady) return;
    vibrate();
    setSteps(steps + 1);
    if (page === 'choices') return setPage('times');

    // The sheet stays open, with all that was chosen, while a guest signs in or a program is read again.
    if (!isGuest && !isProgram) onClose(true);
    host.goToPaymentScreen(profile.consultant?.speciality);
    if (kind === 'program' || !profile.consultant || !duration || !selectedPackage || !slot) return;
    const { date, slot: minute } = slotInServerTime(slot);
    report(bookingEvents.sessionChosen, {
      consultantId: profile.consultant._id,
      consultantType: profile.consultant.typeIdName,
      consultantImage: profile.consultant.profile_image,
      minutes: duration.duration,
      numberOfAppointments: selectedPackage.numberOfAppointments,
      discount: selectedPackage.discount,
      start: new Date(date).getTime() + minute * 60_000,
      cost: price,
    });
  };

  const summary = () => {
    if (isFreeChosen) return <FreeSession minutes={freeMinutes(profile.halvioPlusUsedSessions)} />;
    if (page === 'choices' || kind === 'plan')
      return <PriceSummary {...{ price, duration, isMemberPrice }} />;
    if (at > 0 && !slot && !isFromFlowB) return <BackLabel onPress={handleOnBack} />;
    return <TimeSummary slot={slot} />;
  };

  return (
    <Sheet
      isTall
      state={sheet}
      title={page === 'choices' || kind === 'freeWithPlus' ? strings.newConsultation2 : strings.selectDate2}
      onBack={handleOnBack}
      animatedValue={translateY}
    >
      <PageRow index={at}>
        {pages.map((one) => (
          <Page key={one} isActive={one === page} takesFocus>
            {one === 'choices' ? (
              <ChoicePage choices={choices} isSingle={isSingleOnly(route)} />
            ) : (
              <TimePage {...{ kind, choices, times }} />
            )}
          </Page>
        ))}
      </PageRow>
      <ConsultModalFooter
        progress={(at + 1) / pages.length}
        isReady={isReady}
        isBusy={isProgram && program.isHandingOver}
        onNext={next}
      >
        {summary()}
      </ConsultModalFooter>
    </Sheet>
  );
}

/** Checkout has come back because the time is taken: the times are loaded again. */
function useLostTime(isLost: boolean, onLost: () => void) {
  const navigation = useNavigation();
  const react = useEffectEvent(() => {
    onLost();
    navigation.setParams({ goToSchedulePageAndRefetch: false } as never);
  });
  useEffect(() => {
    if (isLost) react();
  }, [isLost]);
}

function useSheetPrice(route: ConsultantProfileParams) {
  const { organizationId, isFromTreatmeentPlan } = route;
  const isOfferExpired = useIsOfferExpired(route);
  const profile = useConsultantProfileContext();
  const { consultant, isHalvioPlusSubscribed, canOffer50PercentDiscount } = profile;
  const price = calculateCost({
    cost: organizationId ? consultant?.employeeCostValue : consultant?.costValue,
    selectedPackage: profile.selectedPackage,
    duration: profile.duration,
    isFromTreatmeentPlan,
    isOfferExpired,
    isHalvioPlusSubscribed,
    halvioPlusSubscriptionPresentage: profile.halvioPlusSubscriptionPresentage,
    organizationId,
    canOffer50PercentDiscount,
  });
  return { price, isMemberPrice: isHalvioPlusSubscribed && !organizationId && !canOffer50PercentDiscount };
}

interface PriceSummaryProps {
  price: number | '';
  duration: SessionDuration | undefined;
  /** The membership's discount is taken off. */
  isMemberPrice: boolean;
}

function PriceSummary({ price, duration, isMemberPrice }: PriceSummaryProps) {
  return (
    <View style={styles.lines}>
      {price ? (
        <Row alignItems="center" style={styles.price}>
          <Amount>{price}</Amount>
          {isMemberPrice ? <AppText look="note">{`( ${strings.halvioPlus} )`}</AppText> : null}
        </Row>
      ) : null}
      <AppText look="note" variant="GrayBase">
        {duration ? `${sessionLength(duration.duration)}${price ? ` • ${strings.beforeVat}` : ''}` : ''}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: down.tight },
  price: { gap: across.tight, flexWrap: 'wrap' },
});

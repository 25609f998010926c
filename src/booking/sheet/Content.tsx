import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { type ConsultantProfileParams } from '@/consultant-profile/routes';
import { report } from '@/foundation/analytics';
import { bookingEvents } from '@/foundation/analytics/events/booking';
import { vibrate } from '@/foundation/constants';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { slotInServerTime } from '@/foundation/schedule';
import { strings } from '@/foundation/strings';
import { useNoLoginUser } from '@/server/account';
import { useFreeTimes } from '@/shared/calendar/free-times';
import { monthBounds } from '@/shared/calendar/month-bounds';
import { TimeSummary } from '@/shared/calendar/TimeSummary';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { useTurning } from '@/ui-kit/pages/use-turning';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useBookingHost } from './booking-host';
import { type BookingKind, isSingleOnly } from './booking-kind';
import { calculateCost } from './calculate-cost';
import { ChoicePage } from './ChoicePage';
import { ConsultModalFooter } from './ConsultModalFooter';
import { PriceSummary } from './summaries';
import { TimePage } from './TimePage';
import { useChoices } from './use-choices';

interface ContentProps {
  /** What the profile was opened with. */
  route: ConsultantProfileParams;
  sheet: SheetState;
  translateY: ReportHolder;
  kind: BookingKind;
  /** The length came with the patient, so the sheet begins with the times and doesn't go back from them. */
  isFromFlowB: boolean;
  onClose: (isBooked?: boolean) => void;
}

type SheetPage = 'choices' | 'times';

/** The opened booking sheet. Everything that is chosen in it stays with its host. */
export function Content({ route, sheet, translateY, kind, isFromFlowB, onClose }: ContentProps) {
  const profile = useConsultantProfileContext();
  const host = useBookingHost(kind === 'program');
  const { schedule, slot } = host;
  const { duration, selectedPackage } = profile;
  const isGuest = useNoLoginUser();
  const choices = useChoices(kind, route);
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

  const pages: SheetPage[] = kind === 'usual' ? ['choices', 'times'] : ['times'];
  const [wanted, setPage] = useState<SheetPage>(isFromFlowB ? 'times' : 'choices');
  const at = Math.max(0, pages.indexOf(wanted));
  const page = pages[at]!;
  // Each step counts, also the last one: under the sign-in of a guest the sheet stays.
  const [steps, setSteps] = useState(0);
  const isTurning = useTurning(steps);

  useLostTime(Boolean(route.goToSchedulePageAndRefetch), () => {
    void schedule.refetch();
    if (duration && selectedPackage) setPage('times');
  });

  const hasSession = kind === 'program' || Boolean(duration && selectedPackage);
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

    // Under the sign-in of a guest the sheet stays, with all that was chosen.
    if (!isGuest) onClose(true);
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
      <ConsultModalFooter progress={(at + 1) / pages.length} isReady={isReady} onNext={next}>
        {summary()}
      </ConsultModalFooter>
    </Sheet>
  );
}

/** Checkout has come back because somebody else was faster: the times are loaded anew. */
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

function useSheetPrice({ organizationId, isFromTreatmeentPlan, isOfferExpired }: ConsultantProfileParams) {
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

const BackLabel = ({ onPress }: { onPress: () => void }) => (
  <Touchable onPress={onPress} activeOpacity={0.7} hitSlop={16} style={styles.back}>
    <AppText look="body" strong>
      {strings.back}
    </AppText>
  </Touchable>
);

const styles = StyleSheet.create({ back: { alignSelf: 'flex-start' } });

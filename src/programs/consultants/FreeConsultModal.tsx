/*
 * Books a session in a sheet that asks for a length and then for a day and time. FreeConsultModal
 * ties the sheet to showBookingModal in the consultants context, and DirectBooking keeps the
 * length, month and slot in that same context. The footer's button turns the page or, on the last
 * one, goes through the guest step and the guardian check to a second sheet. Only the confirm
 * button there calls bookFreeAppointment.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { BackLabel, ConsultModalFooter, DurationList } from '@/booking';
import { vibrate } from '@/foundation/constants';
import { across, down } from '@/foundation/look';
import { useHoldBack } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { GuardianSheets, useGuardianCheck } from '@/patient-profile/guardian';
import { localText } from '@/server/app-types';
import { useCompanyById } from '@/server/business';
import { adultCheckKey } from '@/server/family';
import { ConsultantCalendar, ConsultantSlots } from '@/shared/calendar/ConsultantCalendar';
import { monthBounds } from '@/shared/calendar/days';
import { useFreeTimes } from '@/shared/calendar/free-times';
import { calculateDate, TimeSummary } from '@/shared/calendar/TimeSummary';
import { useGuestStep } from '@/shared/guest-step';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { useTurning } from '@/ui-kit/pages/use-turning';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useOpenedSheet } from '@/ui-kit/sheets/sheet-state';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { useProgramConsultantsContext } from './program-consultants-context';

interface FreeConsultModalProps {
  /** The company that pays; without one the session is free. */
  companyId: string | undefined;
  /**
   * Goes to the sheet as its animatedValue, so that the caller's page can move with it.
   */
  translateY: ReportHolder;
}

/** Books a session that costs the patient nothing: there is no checkout, and the last step is the booking itself. */
export function FreeConsultModal({ companyId, translateY }: FreeConsultModalProps) {
  const { showBookingModal, setShowBookingModal, setDuration } = useProgramConsultantsContext();
  const sheet = useOpenedSheet({
    show: showBookingModal,
    onClose: () => setShowBookingModal(false),
    // The next opening begins with the lengths again. Any sooner, the times would vanish while in sight.
    onCloseAnimationFinished: () => setDuration(undefined),
  });
  // DirectBooking exists only while there is a sheet. Unmounting drops its page, so the next
  // opening starts from the first one.
  return sheet ? <DirectBooking {...{ sheet, companyId, translateY }} /> : null;
}

type SheetPage = 'lengths' | 'times';

function DirectBooking({ sheet, companyId, translateY }: FreeConsultModalProps & { sheet: SheetState }) {
  const host = useProgramConsultantsContext();
  const { consultant, duration, schedule, slot, isBooking } = host;
  const company = useCompanyById({ companyId });
  // Holds for the first load alone: a later refetch has data and leaves the pages in sight. Until
  // the company has answered, it isn't known whether the lengths are to be asked for.
  const isAsking = company.isFetching && !company.data;
  const confirmation = useSheet();
  const times = useFreeTimes({
    schedule,
    lengthId: duration?._id,
    isFixed: consultant?.scheduleType === 'FIXED',
    month: host.selectedEndOfMonth,
    // The calendar hands over one month, and both bounds are set from it, so that they belong to
    // the same month. The end is the one read back as month above.
    onMonthChange(month) {
      const { start, end } = monthBounds(month);
      host.setSelectedStartOfMonth(start);
      host.setSelectedEndOfMonth(end);
    },
    slot,
    setSlot: host.setSlot,
  });

  // A consultant who is missing or accepts no lengths gives an empty list, for which the page
  // shows a note.
  const lengths = consultant?.acceptedDuration ?? [];
  // Some companies pay for sessions of one length only.
  const pages: SheetPage[] = company.data?.planId?.acceptedDuration ? ['times'] : ['lengths', 'times'];
  const [wanted, setPage] = useState<SheetPage>('lengths');
  // If times is the only page, the initial wish for lengths isn't found: indexOf gives -1, which
  // is raised to 0, and the sheet starts with the times. With both pages, lengths gives 0 and
  // times gives 1.
  const at = Math.max(0, pages.indexOf(wanted));
  // The index is at least 0 and pages never lacks an entry, so there is always a page here.
  const page = pages[at]!;
  const isTurning = useTurning(at);
  // Each page asks for its own answer: a duration on the first, a slot on the times.
  const isReady = !isAsking && Boolean(page === 'lengths' ? duration : slot);

  useHoldBack(isBooking);
  const guardian = useGuardianCheck();
  const [isStopped, setIsStopped] = useState(false);
  const confirm = useGuestStep(() => {
    // A guest who has just signed in may still have to wait for the answer.
    if (guardian.isWaiting) return;
    // Without a guardian where one is needed, the booking ends here, before the confirmation. The
    // flag goes to GuardianSheets, which can also lower it again.
    if (guardian.isGuardianMissing) setIsStopped(true);
    else confirmation.open();
  }, adultCheckKey());
  // Presses are dropped while the pages turn. Otherwise a quick double press on the times would go
  // back to the lengths and then close the sheet at once.
  const back = () => {
    if (isTurning) return;
    if (at) setPage('lengths');
    else sheet.onClose();
  };
  // Readiness is checked here as well as shown in the footer, so that no press can go on without a
  // length or slot.
  const next = () => {
    if (isTurning || !isReady) return;
    vibrate();
    if (page === 'lengths') setPage('times');
    else confirm();
  };
  // The confirmation closes first, and nothing waits for the booking. From then on isBooking in
  // the context keeps the sheet busy and holds the way back.
  const book = () => {
    vibrate();
    confirmation.close();
    void host.bookFreeAppointment();
  };

  // The progress is 0.5 and then 1 with two pages, and 1 from the start with a single page. On the
  // second page the footer offers the way back until a slot is chosen, and then the summary of
  // that slot takes its place.
  return (
    <>
      <Sheet
        isTall
        isBusy={isBooking}
        state={sheet}
        title={at ? strings.selectDate2 : strings.newConsultation2}
        onBack={back}
        animatedValue={translateY}
      >
        {isAsking ? (
          <AppLoading />
        ) : (
          <PageRow index={at}>
            {pages.map((one) => (
              <Page key={one} isActive={one === page} takesFocus>
                <ScrollView
                  showsVerticalScrollIndicator={false}
                  contentContainerStyle={one === 'lengths' ? styles.lengths : styles.times}
                >
                  {one === 'times' ? (
                    <>
                      <ConsultantCalendar times={times} />
                      <ConsultantSlots times={times} />
                    </>
                  ) : lengths.length ? (
                    <DurationList durations={lengths} chosen={duration} onChoose={host.setDuration} />
                  ) : (
                    <AppText look="text" textAlign="center">
                      {strings.noDurations}
                    </AppText>
                  )}
                </ScrollView>
              </Page>
            ))}
          </PageRow>
        )}
        <ConsultModalFooter
          progress={(at + 1) / pages.length}
          isReady={isReady}
          isBusy={isAsking || schedule.isFetching || (page === 'times' && guardian.isWaiting)}
          onNext={next}
        >
          {at && !slot ? <BackLabel onPress={back} /> : at ? <TimeSummary slot={slot} /> : null}
        </ConsultModalFooter>
      </Sheet>
      <GuardianSheets isStopped={isStopped} setIsStopped={setIsStopped} />
      <Sheet
        state={confirmation}
        title={strings.sureToCompleteBooking}
        action={<ActionButton btnText={strings.confirm} onPress={book} />}
      >
        <AppText look="body" textAlign="center">
          {consultant && localText(consultant.nameV2)}
        </AppText>
        <AppText look="body" textAlign="center">
          {slot && `${calculateDate(slot)} • ${slot.from}`}
        </AppText>
        {companyId ? (
          <AppText look="body" textAlign="center">
            {strings.paidByCompany}
          </AppText>
        ) : null}
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  lengths: { paddingHorizontal: across.edge, paddingVertical: down.apart },
  times: { paddingBottom: down.edge },
});

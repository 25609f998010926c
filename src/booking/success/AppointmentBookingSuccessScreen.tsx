import { usePreventRemove } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { hiddenFromRecordings, sessionRecorder } from '@/foundation/analytics';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { useNoSwipeBack, useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { height, phoneWidth } from '@/foundation/sizing';
import { type AppointmentRecord, formatAppointment, type FormattedAppointment } from '@/foundation/store';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { amountText } from '@/foundation/text';
import { PharmacyOrder } from '@/medical/pharmacy';
import { HalvioPlusAfterSuccessBanner } from '@/membership/offer';
import { type CalendarEntry } from '@/platform/calendar';
import { useAppointmentById } from '@/server/appointments';
import { CalendarModal, sessionEntry, useCalendarEntry } from '@/shared/calendar-entry';
import { Amount } from '@/shared/price/Amount';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { SuccessNews } from '@/ui-kit/states/SuccessNews';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type BookingSuccessParams } from '../routes';
import { LaboratoryBlock } from './OrderBlocks';
import { amountPaid, detailsOf, kindOf, type SuccessKind } from './success-details';
import { useNextSteps } from './use-next-steps';

const WITH_TIME: SuccessKind[] = ['session', 'program', 'freeSession'];

/** Gives the success screen its appointment, and what writes it into the patient's calendar. */
export default function AppointmentBookingSuccessHOC() {
  const params = useRouteParams<'booking-success-screen'>();
  const rtl = useRtl();
  const kind = kindOf(params);
  const { data, dataUpdatedAt, isFetching, isPaused, refetch } = useAppointmentById(params.appointmentId);
  const [openedAt] = useState(Date.now);
  // A session that was moved is still known with its old time.
  const isCurrent = Boolean(data) && dataUpdatedAt >= openedAt;
  const isLoading = isFetching && !isPaused;

  const { addToCalendar, ...calendar } = useCalendarEntry();
  const entry = kind === 'event' ? eventEntry(params) : data && isCurrent && sessionEntry(data);
  const belongsThere = kind === 'event' ? Boolean(entry) : WITH_TIME.includes(kind);
  return (
    <AppointmentBookingSuccessScreen
      params={params}
      appointment={data && formatAppointment(data, rtl)}
      appointmentLoading={isLoading}
      onRetry={params.appointmentId && !isCurrent && !isLoading ? () => void refetch() : undefined}
      addToCalendar={belongsThere ? () => void (entry && addToCalendar(entry)) : undefined}
      canAddToCalendar={Boolean(entry)}
      {...calendar}
    />
  );
}

/** Events meet at the time of this device. */
function eventEntry({ event }: BookingSuccessParams): CalendarEntry | undefined {
  const { eventDate, eventTime } = event ?? {};
  const start = new Date(`${eventDate?.startDate}T${eventTime?.startTime}`);
  const end = new Date(`${eventDate?.endDate}T${eventTime?.endTime}`);
  return event && Number(start) <= Number(end) ? { title: event.title, start, end } : undefined;
}

interface BookingSuccessProps
  extends AppointmentInfoProps, FooterProps, Omit<ReturnType<typeof useCalendarEntry>, 'addToCalendar'> {}

/** Ends every road to a purchase or a request: what happened, and where to go next. */
function AppointmentBookingSuccessScreen(props: BookingSuccessProps) {
  const { params } = props;
  const kind = kindOf(params);
  const sessionCard = useOngoingAppointmentHeight();
  useNoWayBack();

  // The recording began with the choice of a pharmacy.
  const endsRecording = kind === 'prescription';
  useEffect(() => (endsRecording ? () => sessionRecorder.shutdown() : undefined), [endsRecording]);

  return (
    <AppScreenContainer>
      <AppStatusBar barStyle="dark-content" />
      <ScrollView
        contentContainerStyle={[
          styles.contents,
          { paddingBottom: down.edge + sessionCard },
          kind === 'refund' && styles.middle,
        ]}
      >
        <IconContainer params={params} />
        <AppointmentInfo {...props} />
        {params.ziriduData ? <LaboratoryBlock order={params.ziriduData} /> : null}
        {amountPaid(params) > 0 ? <HalvioPlusAfterSuccessBanner /> : null}
      </ScrollView>
      <Footer {...props} />
      <CalendarModal {...props.calendarModal} />
      <ErrorWindow state={props.errorModal} />
    </AppScreenContainer>
  );
}

/** Going back would lead into a form that has done its work; the buttons lead on. */
function useNoWayBack() {
  const navigation = useRootNavigation();
  useNoSwipeBack(true);
  usePreventRemove(true, ({ data: { action } }) => {
    if (!['GO_BACK', 'POP'].includes(action.type)) navigation.dispatch(action);
  });
}

/** Says what has worked, and what it cost. */
function IconContainer({ params }: { params: BookingSuccessParams }) {
  const kind = kindOf(params);
  const paid = amountPaid(params);
  const title =
    kind === 'laboratory' ? strings.doneSuccess : params.title || strings.SessionBooked_HopeYouAreWell;
  usePageTitle(title);
  return (
    <SuccessNews
      namesPage
      title={title}
      text={params.subtitle}
      variant="GrayBase"
      look={kind === 'refund' ? 'subject' : 'headline'}
      size={height(180)}
      style={styles.news}
    >
      {paid > 0 ? (
        <Row alignItems="center" style={styles.paid}>
          <AppText look="text" variant="GrayBase">
            {strings.youHavePaid}
          </AppText>
          <Amount look="text">{amountText(paid)}</Amount>
          <AppText look="text" variant="GrayBase">
            {strings.fromYourBalance}
          </AppText>
        </Row>
      ) : null}
    </SuccessNews>
  );
}

interface AppointmentInfoProps {
  params: BookingSuccessParams;
  appointment: FormattedAppointment<AppointmentRecord> | undefined;
  appointmentLoading: boolean;
  /** Given when the appointment couldn't be loaded. */
  onRetry?: () => void;
}

/** What was booked. The patient reads what is known at once, and the server's part when it has come. */
function AppointmentInfo({ params, appointment, appointmentLoading, onRetry }: AppointmentInfoProps) {
  const kind = kindOf(params);
  if (kind === 'prescription') {
    const { storeAddress = '', orderNo, latitude, longitude } = params;
    return <PharmacyOrder branchName={storeAddress} {...{ orderNo, latitude, longitude }} />;
  }
  const details = detailsOf(kind, params, appointment);
  if (!details) return null;
  const rows = details.rows.filter(({ value }) => value || appointmentLoading);
  return (
    <VariantView {...hiddenFromRecordings} borderVariant="Gray03" style={styles.box}>
      <AppText accessibilityRole="header" look="text" strong>
        {details.heading}
      </AppText>
      {rows.map(({ label, value }) => (
        <Row key={label} alignItems="center" justifyContent="space-between" style={styles.row}>
          <AppText look="text" variant="GrayBase">
            {label}
          </AppText>
          {value ? (
            <AppText look="text" numberOfLines={1} style={styles.value}>
              {value}
            </AppText>
          ) : (
            <AppShimmerPlaceholder width={across.far * 3} />
          )}
        </Row>
      ))}
      {onRetry ? (
        <LiveView aria-live="polite" style={styles.problem}>
          <AppText look="note" variant="GrayBase">
            {strings.detailsNotLoaded}
          </AppText>
          <Touchable onPress={onRetry} hitSlop={down.near} accessibilityRole="button">
            <AppText look="note" strong variant="BlueBase">
              {strings.tryAgain}
            </AppText>
          </Touchable>
        </LiveView>
      ) : null}
    </VariantView>
  );
}

interface FooterProps {
  params: BookingSuccessParams;
  /** Missing where nothing belongs into a calendar. */
  addToCalendar?: () => void;
  /** The time to be written down is known. */
  canAddToCalendar: boolean;
}

/** The only ways out of the success screen. */
function Footer({ params, addToCalendar, canAddToCalendar }: FooterProps) {
  const kind = kindOf(params);
  const { main, home } = useNextSteps(kind, params);
  return (
    <View style={styles.bar}>
      <ActionButton
        kind={kind === 'laboratory' ? 'secondary' : 'main'}
        btnText={main.label}
        onPress={main.go}
      />
      {home ? <ActionButton kind="secondary" btnText={home.label} onPress={home.go} /> : null}
      {addToCalendar ? (
        <ActionButton
          kind="secondary"
          btnText={strings.addToCalendar}
          enabled={canAddToCalendar}
          onPress={addToCalendar}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  contents: { ...phoneWidth, flexGrow: 1, gap: down.far, padding: across.edge },
  middle: { justifyContent: 'center' },
  news: { paddingHorizontal: '5%' },
  paid: { gap: across.tight, flexWrap: 'wrap', justifyContent: 'center' },
  box: { borderWidth: 1, borderRadius: corner.box, padding: across.edge, gap: down.edge },
  row: { gap: across.edge },
  value: { flexShrink: 1 },
  problem: { gap: down.close },
  bar: { ...phoneWidth, gap: down.edge, paddingHorizontal: across.edge, paddingVertical: down.edge },
});

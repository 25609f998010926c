import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { down } from '@/foundation/look';
import { useCustomInsets } from '@/foundation/sizing';
import {
  type AppointmentRecord,
  type CurrentAppointment,
  type MedicinePrescription,
  useAppSelector,
} from '@/foundation/store';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { AppointmentDetailsVerifyId } from '@/medical/documents';
import { sessionStart } from '@/server/appointments';
import { useConsultantProfile } from '@/server/consultants';
import { CalendarModal } from '@/shared/calendar-entry/CalendarModal';
import { sessionEntry } from '@/shared/calendar-entry/session-entry';
import { useCalendarEntry } from '@/shared/calendar-entry/use-calendar-entry';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { NoInternet } from '@/ui-kit/states/NoInternet';
import { VariantView } from '@/ui-kit/view/VariantView';
import { ConsultantCalendarModal } from '../slots/ConsultantCalendarModal';
import { useInstantTransfersListener } from '../transfer/use-instant-transfers-listener';
import { AppointmentDetailsAddToCalendar, mayBeMoved } from './AppointmentDetailsAddToCalendar';
import { AppointmentDetailsFooter } from './AppointmentDetailsFooter';
import { AppointmentDetailsHeader } from './AppointmentDetailsHeader';
import { AppointmentDetailsImageContainer } from './AppointmentDetailsImageContainer';
import { AppointmentDetailsInfo } from './AppointmentDetailsInfo';
import { useIsAhead } from '@/shared/use-is-ahead';

interface AppointmentDetailsWithDataProps {
  appointment: CurrentAppointment;
  /** Missing while nobody has taken an instant session. */
  consultantId: string | undefined;
}

/** The page of one session, and the sheets over it. */
export function AppointmentDetailsWithData({ appointment, consultantId }: AppointmentDetailsWithDataProps) {
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const profile = useConsultantProfile(consultantId);
  const documentsY = useSharedValue(0);
  const rescheduleY = useSharedValue(0);
  const documents = useSheet<MedicinePrescription>();
  const reschedule = useSheet<AppointmentRecord>();
  const pictureError = useSheet();
  const { addToCalendar, calendarModal, errorModal } = useCalendarEntry();
  useInstantTransfersListener(appointment._id, appointment.type);

  // A session that begins, or is called off, while the free times are open can't be moved any more.
  const mayMove = mayBeMoved(appointment);
  const stopMoving = useEffectEvent(() => reschedule.visible && reschedule.onClose());
  useEffect(() => {
    if (!mayMove) stopMoving();
  }, [mayMove]);

  const addEntry = () => {
    const entry = sessionEntry(appointment);
    if (entry) void addToCalendar(entry);
  };

  return (
    <>
      {isConnected ? (
        <RecedingPage behind={[documentsY, rescheduleY]}>
          <Page
            appointment={appointment}
            profile={profile}
            documentsY={documentsY}
            onOpenPrescription={documents.open}
            onPictureError={pictureError.open}
            addToCalendar={addEntry}
            onReschedule={() => reschedule.open(appointment)}
          />
        </RecedingPage>
      ) : (
        <AppScreenContainer>
          <AppHeader hideBorder title={strings.appointmentDetails} />
          <NoInternet />
        </AppScreenContainer>
      )}
      {/* They stay while the connection is away, with all that was chosen in them. */}
      <CalendarModal {...calendarModal} />
      <AppointmentDetailsVerifyId state={documents} animatedValue={documentsY} />
      <ConsultantCalendarModal state={reschedule} animatedValue={rescheduleY} />
      {pictureError.visible ? (
        <ErrorWindow {...pictureError} message={strings.errorWhenLoadingConsultant} />
      ) : errorModal.visible ? (
        <ErrorWindow {...errorModal} />
      ) : null}
    </>
  );
}

interface PageProps {
  appointment: CurrentAppointment;
  profile: ReturnType<typeof useConsultantProfile>;
  documentsY: ReturnType<typeof useSharedValue<number>>;
  onOpenPrescription: (prescription: MedicinePrescription) => void;
  onPictureError: () => void;
  addToCalendar: () => void;
  onReschedule: () => void;
}

function Page({ appointment, profile, documentsY, ...actions }: PageProps) {
  const { ongoingCallHeaderHeight } = useCustomInsets();
  const ongoingAppointmentHeight = useOngoingAppointmentHeight();
  const translationY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => translationY.set(contentOffset.y));
  const viewShotRef = useRef<View>(null);
  const isAhead = useIsAhead(sessionStart(appointment));
  return (
    // The bar of a call lies on the dark ground above the page.
    <VariantView variant="BlackBase" style={[styles.page, { paddingTop: ongoingCallHeaderHeight }]}>
      <AppStatusBar barStyle="light-content" translucent />
      <AppointmentDetailsHeader
        appointment={appointment}
        translationY={translationY}
        viewShotRef={viewShotRef}
      />
      <View ref={viewShotRef} collapsable={false} style={styles.picture}>
        {/* What a pull beyond the top uncovers. */}
        <VariantView variant="BlueBase" style={styles.top} />
        <Animated.ScrollView
          onScroll={onScroll}
          scrollEventThrottle={16}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.contents}
        >
          <AppointmentDetailsImageContainer
            appointment={appointment}
            profile={profile}
            translationY={translationY}
            setShowErrorModal={actions.onPictureError}
          />
          <VariantView
            variant="WhiteBase"
            style={[styles.rest, { paddingBottom: down.far + ongoingAppointmentHeight }]}
          >
            <AppointmentDetailsInfo
              appointment={appointment}
              onOpenPrescription={actions.onOpenPrescription}
              translateYModal={documentsY}
            />
            <AppointmentDetailsAddToCalendar
              appointment={appointment}
              showAddToCalender={isAhead}
              addToCalendar={actions.addToCalendar}
              onReschedule={actions.onReschedule}
            />
          </VariantView>
        </Animated.ScrollView>
        {appointment.isInPersonSession ? null : <AppointmentDetailsFooter appointment={appointment} />}
      </View>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  picture: { flex: 1, backgroundColor: 'white' },
  top: { position: 'absolute', top: 0, left: 0, right: 0, height: '50%' },
  contents: { flexGrow: 1 },
  rest: { flexGrow: 1, gap: down.apart },
});

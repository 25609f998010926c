import { usePreventRemove } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { sessionRecorder } from '@/foundation/analytics';
import { across, down } from '@/foundation/look';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { phoneWidth } from '@/foundation/sizing';
import { CalendarModal } from '@/shared/calendar-entry/CalendarModal';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { AppointmentBookingSuccessHOC, type BookingSuccessProps } from './AppointmentBookingSuccessHOC';
import { AppointmentInfo } from './AppointmentInfo';
import { Footer } from './Footer';
import { IconContainer } from './IconContainer';
import { LaboratoryBlock } from './LaboratoryBlock';
import { kindOf } from './success-kind';

/** Going back would lead into a form that has done its work; the buttons lead on. */
function useNoWayBack() {
  const navigation = useRootNavigation();
  useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);
  usePreventRemove(true, ({ data: { action } }) => {
    if (!['GO_BACK', 'POP'].includes(action.type)) navigation.dispatch(action);
  });
}

/** Ends every road to a purchase or a request: what happened, and where to go next. */
function AppointmentBookingSuccess(props: BookingSuccessProps) {
  const params = useRouteParams<'booking-success-screen'>();
  const kind = kindOf(params);
  useNoWayBack();

  // The recording began with the choice of a pharmacy.
  const endsRecording = kind === 'prescription';
  useEffect(() => (endsRecording ? () => sessionRecorder.shutdown() : undefined), [endsRecording]);

  return (
    <AppScreenContainer>
      <AppStatusBar barStyle="dark-content" />
      <ScrollView contentContainerStyle={[styles.contents, kind === 'refund' && styles.middle]}>
        <IconContainer params={params} />
        <AppointmentInfo
          params={params}
          appointment={props.appointment}
          isLoading={props.appointmentLoading}
          onRetry={props.retryAppointment}
        />
        {params.ziriduData ? <LaboratoryBlock order={params.ziriduData} /> : null}
      </ScrollView>
      <Footer params={params} addToCalendar={props.addToCalendar} canAddToCalendar={props.canAddToCalendar} />
      <CalendarModal {...props.calendarModal} />
      {props.errorModal.visible ? <ErrorWindow {...props.errorModal} /> : null}
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({
  contents: { ...phoneWidth, flexGrow: 1, gap: down.far, padding: across.edge },
  middle: { justifyContent: 'center' },
});

export const AppointmentBookingSuccessScreen = AppointmentBookingSuccessHOC(AppointmentBookingSuccess);
export default AppointmentBookingSuccessScreen;

import { OngoingAppointment } from '@/calls/ongoing-appointment/OngoingAppointment';
import { useAppSelector } from '@/foundation/store';
import OngoingCallHeader from './OngoingCallHeader';
import { OngoingMeetingComponent } from './OngoingMeetingComponent';

/**
 * What lies over every screen: the ways back to a call, a session and a meeting. It comes before the screens in the
 * code, where keyboards and screen readers find it first.
 */
export function SnackBars() {
  const hideAllBars = useAppSelector(({ snackBarStatus }) => snackBarStatus.hideAllBars);
  return (
    <>
      <OngoingCallHeader />
      {hideAllBars ? null : <OngoingAppointment />}
      <OngoingMeetingComponent />
    </>
  );
}

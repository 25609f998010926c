import { useRouteParams } from '@/foundation/navigation/hooks';
import { AppointmentDetailsHOC } from './AppointmentDetailsHOC';

export default function AppointmentDetailsScreen() {
  const { appointmentId, consultantId } = useRouteParams<'appointment-details'>();
  // A push can tell the open screen to show another session. Nothing of the first one may stay.
  return (
    <AppointmentDetailsHOC key={appointmentId} appointmentId={appointmentId} consultantId={consultantId} />
  );
}

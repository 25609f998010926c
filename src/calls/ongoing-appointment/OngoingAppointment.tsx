import { useTopRoute } from '@/calls/bars/use-top-route';
import { OngoingAppointmentComponent } from './OngoingAppointmentComponent';
import { useDrag } from './use-drag';
import { useOngoingAppointment } from './use-ongoing-appointment';

/** Leads to the chat of the session that runs, from every other screen. */
export function OngoingAppointment() {
  const appointment = useOngoingAppointment();
  const route = useTopRoute();
  // Kept here, because the card itself goes while the server is asked again.
  const drag = useDrag(route.place);
  return appointment ? (
    <OngoingAppointmentComponent appointment={appointment} route={route} drag={drag} />
  ) : null;
}

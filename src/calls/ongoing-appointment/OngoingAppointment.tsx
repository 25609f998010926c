import { useTopRoute } from '@/calls/bars/use-top-route';
import { OngoingAppointmentComponent } from './OngoingAppointmentComponent';
import { useDrag } from './use-drag';
import { useOngoingAppointment } from './use-ongoing-appointment';

/** Leads to the chat of the session that runs, from every other screen. */
export function OngoingAppointment() {
  const appointment = useOngoingAppointment();
  const route = useTopRoute();
  // Kept here, so that the card of the next session lies where the patient has moved this one.
  const drag = useDrag(route.place);
  return appointment ? (
    <OngoingAppointmentComponent appointment={appointment} route={route} drag={drag} />
  ) : null;
}

import { useRouteParams } from '@/foundation/navigation/hooks';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useOwnAppointment } from '@/shared/sessions/current-appointment';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { Tickets } from './Tickets';

export default function TicketsScreen() {
  const { appointmentId } = useRouteParams<'tickets-screen'>();
  return <OwnTickets key={appointmentId} appointmentId={appointmentId} />;
}

function OwnTickets({ appointmentId }: { appointmentId: string | undefined }) {
  // Without an id there is no session: the one that was opened last isn't the one that the patient means.
  const { appointment } = useOwnAppointment(appointmentId ?? null);
  const { top } = useCustomInsets();
  return (
    <Tickets
      appointmentId={appointmentId}
      appointment={appointment}
      frame={(list, rises) => (
        <RecedingPage behind={rises} style={{ paddingTop: top }}>
          <AppHeader title={strings.tickets} />
          {list}
        </RecedingPage>
      )}
    />
  );
}

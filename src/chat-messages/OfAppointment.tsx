import { type ReactNode } from 'react';
import { type CurrentAppointment, useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useOwnAppointment } from '@/shared/current-appointment';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { ChatErrorComponent } from './ChatErrorComponent';

interface OfAppointmentProps {
  /** Without one it is the appointment that was made the current one before. */
  appointmentId?: string;
  /** Of the screen, while there is nothing else to show. */
  title: string;
  children: (appointment: CurrentAppointment) => ReactNode;
}

/** Finds the appointment that a screen was opened for, and keeps to it whatever is opened over it. */
export function OfAppointment({ appointmentId, title, children }: OfAppointmentProps) {
  const { appointment, isLoading, isError, refetch } = useOwnAppointment(appointmentId);
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  if (appointment) return children(appointment);
  if (!isLoading && !isError) return <ChatErrorComponent />;
  return (
    <AppScreenContainer>
      <AppHeader hideBorder title={title} />
      {isLoading && isConnected ? (
        <AppLoading />
      ) : (
        <LoadProblem
          isOffline={!isConnected}
          title={strings.appointmentNotLoaded}
          hint={strings.listNotLoadedHint}
          onRetry={() => void refetch()}
        />
      )}
    </AppScreenContainer>
  );
}

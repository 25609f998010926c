import { useEffect } from 'react';
import { ChatErrorComponent } from '@/chat-messages/ChatErrorComponent';
import { report } from '@/foundation/analytics';
import { chatEvents } from '@/foundation/analytics/events/chat';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useOwnAppointment } from '@/shared/current-appointment';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { ChatScreenWithData } from './ChatScreenWithData';

interface ChatScreenHOCProps {
  /** Without one it is the appointment that was made the current one before. */
  appointmentId?: string;
  consultantId?: string;
}

/** Finds the appointment that the chat was opened for, and keeps to it whatever is opened over it. */
export function ChatScreenHOC({ appointmentId, consultantId }: ChatScreenHOCProps) {
  const { appointment, isLoading, isError, refetch } = useOwnAppointment(appointmentId);
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  useEffect(() => report(chatEvents.opened), []);

  if (appointment) {
    return (
      <ChatScreenWithData
        appointment={appointment}
        consultantId={appointment.consultant?._id ?? consultantId}
      />
    );
  }
  if (!isLoading && !isError) return <ChatErrorComponent />;
  return (
    <AppScreenContainer>
      <AppHeader hideBorder title={strings.conversation} />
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

import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { type CurrentAppointment, useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppErrorModal } from '@/ui-kit/sheets/AppErrorModal';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { useOwnAppointment } from './current-appointment';

interface OfAppointmentProps {
  /** If missing, it is the appointment that was the current one before. */
  appointmentId?: string;
  /** The title of the screen while nothing else can be shown. */
  title: string;
  children: (appointment: CurrentAppointment) => ReactNode;
}

/** Finds the appointment that a screen was opened for, and keeps it whatever is opened over the screen. */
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

/** Replaces a chat or details that have lost their appointment. */
export function ChatErrorComponent() {
  const navigation = useRootNavigation();
  return (
    <View style={styles.screen}>
      <AppErrorModal
        show
        message={strings.someThingWentWrong}
        buttonTitle={strings.backToHomePage}
        onClose={() => navigation.popToTop()}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });

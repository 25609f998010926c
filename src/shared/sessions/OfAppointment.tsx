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

/** Stands in for a chat or for details that have lost their appointment. */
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

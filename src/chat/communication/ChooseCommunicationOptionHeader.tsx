import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useChatContext } from '@/chat/chat-context';
import { useAfter } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { type CurrentAppointment, useAppDispatch } from '@/foundation/store';
import { updateCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { strings } from '@/foundation/strings';
import { upcomingAppointmentsKey, useSelectAccepetedMethod } from '@/server/appointments';
import { writeErrorText } from '@/server/failures';
import { queryClient } from '@/server/query';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { CommunicateOptionsItem, type AcceptedMethodValue, methodsOf } from './CommunicateOptionsItem';

/** Stands below the newest message until the patient has said how the session is to be held. */
export function ChooseCommunicationOptionHeader() {
  const { appointment } = useChatContext();
  // A consultant with a single way leaves nothing to choose.
  const isOpen =
    !appointment?.acceptedMethods?.length && appointment?.consultant?.acceptedMethod?.length !== 1;
  return isOpen ? <Choice appointment={appointment} /> : null;
}

function Choice({ appointment }: { appointment: CurrentAppointment }) {
  const { _id: appointmentId } = appointment;
  const dispatch = useAppDispatch();
  const id = appointment.id ?? appointmentId;
  const selection = useSelectAccepetedMethod(id);
  const problem = useSheet<string>();
  const [attempt, setAttempt] = useState(0);

  const handleSubmit = (acceptedMethod: AcceptedMethodValue) =>
    selection.mutate(
      { id, acceptedMethod },
      {
        onSuccess: () => {
          dispatch(updateCurrentAppointment(appointmentId, { acceptedMethods: [acceptedMethod] }));
          void queryClient.invalidateQueries({ queryKey: upcomingAppointmentsKey() });
        },
        onError: (failure) => {
          setAttempt((last) => last + 1);
          problem.open(writeErrorText(failure));
        },
      },
    );
  return (
    <>
      <CommunicateOptions key={attempt} handleSubmit={handleSubmit} isLoading={selection.isLoading} />
      <ErrorWindow state={problem} />
    </>
  );
}

/** The choice is seen to be made before it goes out. */
const SHOWN_FOR = 500;

interface CommunicateOptionsProps {
  handleSubmit: (method: AcceptedMethodValue) => void;
  isLoading: boolean;
}

/** Asks how the session is to be held. The first tap counts; draw it again for another choice. */
function CommunicateOptions({ handleSubmit, isLoading }: CommunicateOptionsProps) {
  const { appointment } = useChatContext();
  const [chosen, setChosen] = useState<AcceptedMethodValue>();
  useAfter(chosen && SHOWN_FOR, () => chosen && handleSubmit(chosen));
  if (appointment.status !== 'on-going' && appointment.status !== 'pending') return null;

  const choose = (method: AcceptedMethodValue) => setChosen((first) => first ?? method);
  return (
    <View style={styles.block}>
      <AppText look="text" strong accessibilityRole="header">
        {strings.favCommunicationMethod}
      </AppText>
      <View accessibilityRole="radiogroup" aria-label={strings.favCommunicationMethod} style={styles.list}>
        {methodsOf(appointment.consultant).map((method) => (
          <CommunicateOptionsItem
            key={method.value}
            item={method}
            isActive={method.value === chosen}
            isLoading={isLoading}
            onSelectedIndex={() => choose(method.value)}
          />
        ))}
        {isLoading ? (
          <View style={styles.cover}>
            <AppSpinner />
          </View>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { padding: across.edge, gap: down.near },
  list: { gap: down.close },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
  },
});

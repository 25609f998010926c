import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommunicateOptionsItem, methodsOf } from '@/chat/communication';
import { ChatContext } from '@/foundation/contexts';
import { down } from '@/foundation/look';
import { useAppDispatch } from '@/foundation/store';
import { updateCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { strings } from '@/foundation/strings';
import { upcomingAppointmentsKey, useUpdateAcceptedMethod } from '@/server/appointments';
import { queryClient } from '@/server/query';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

interface CommunicationOptionsModalProps {
  /** Of `useSheet`. */
  state: SheetState;
  /** The method to start from. */
  acceptedMethod: string;
  /** The message that told of it. */
  messageId?: string;
  /** The session that it told of; the opened one when it named none. */
  sessionId?: string;
}

/** Lets the patient choose another way to hold the session. */
export const CommunicationOptionsModal = (props: CommunicationOptionsModalProps) =>
  props.state.visible ? <Options {...props} /> : null;

function Options({ state, acceptedMethod, messageId = '', sessionId }: CommunicationOptionsModalProps) {
  const { appointment } = useContext(ChatContext);
  const dispatch = useAppDispatch();
  const [chosen, setChosen] = useState(acceptedMethod);
  const change = useUpdateAcceptedMethod();
  const problem = useSheet();

  const methods = methodsOf(appointment?.consultant);
  const method = methods.find(({ value }) => value === chosen)?.value;
  const confirm = () => {
    if (!appointment || !method) return;
    const { _id, id = _id } = appointment;
    // All sessions with a consultant share the chat, so the notice may be about another one than is open.
    const isOpened = !sessionId || sessionId === _id || sessionId === id;
    const appointmentId = isOpened ? id : sessionId;
    // The answer counts also when the patient has closed the sheet by then.
    change.mutateAsync({ appointmentId, messageId, acceptedMethod: method }).then(
      () => {
        state.onClose();
        // The rest of the session may have changed meanwhile.
        if (isOpened) dispatch(updateCurrentAppointment(_id, { acceptedMethods: [method] }));
        void queryClient.invalidateQueries({ queryKey: upcomingAppointmentsKey() });
      },
      () => problem.open(),
    );
  };
  return (
    <Sheet
      state={state}
      title={strings.favCommunicationMethod}
      action={
        <ActionButton
          btnText={strings.confirm}
          enabled={Boolean(method)}
          isLoading={change.isPending}
          onPress={confirm}
        />
      }
    >
      <View accessibilityRole="radiogroup" aria-label={strings.favCommunicationMethod} style={styles.list}>
        {methods.map((one) => (
          <CommunicateOptionsItem
            key={one.value}
            warmStyle
            item={one}
            isActive={one.value === chosen}
            isLoading={change.isPending}
            onSelectedIndex={() => setChosen(one.value)}
          />
        ))}
      </View>
      {problem.visible ? (
        <ErrorWindow {...problem} message={strings.someThingWentWrong} onClose={() => problem.close()} />
      ) : null}
    </Sheet>
  );
}

const styles = StyleSheet.create({ list: { gap: down.near } });

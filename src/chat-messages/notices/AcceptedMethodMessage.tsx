/*
 * Draws the chat notice about how a session will be held and lets the patient change it. With a
 * method in the message, the notice shows an icon, a sentence and a button that opens a sheet of
 * the ways the consultant offers; without one, it shows the plain text of the message. A confirmed
 * choice goes to the server first, and after success alone to the store and the list of upcoming
 * appointments. The sheet's contents exist only while it is visible, so each opening starts
 * afresh.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useChatContext } from '@/chat';
import { CommunicateOptionsItem, methodsOf } from '@/chat/communication';
import { rotationStyle } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { updateCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { strings } from '@/foundation/strings';
import { asText, textOf } from '@/server/app-types';
import { upcomingAppointmentsKey, useUpdateAcceptedMethod } from '@/server/appointments';
import { queryClient } from '@/server/query';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { selectedChatSvg, selectedVideoSvg, selectedVoiceSvg } from '@/ui-kit/icons/contact';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { PlainSpan, PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { chevronWhiteIcon } from '../icons';
import { useNoticeStyles } from './cards';

/** Any other way than these two is a chat. */
const icons: Record<string, string> = { VIDEO: selectedVideoSvg, AUDIO: selectedVoiceSvg };

/** Says how a session will be held, and leads to another choice. */
export function AcceptedMethodMessage({ item }: { item: ChatDisplayMessage }) {
  // The hooks stand above the early return, because React needs the same hooks in the same order
  // each time, whether or not the message names a method.
  const look = useNoticeStyles();
  const options = useSheet();
  const method = asText(item.acceptedMethod);
  if (!method) {
    return (
      <PlainView style={look.method}>
        <PlainText style={look.methodText}>{textOf(item.newMessage)}</PlainText>
      </PlainView>
    );
  }
  // The name falls back just as the icon does: `AUDIO` gives the voice text and the voice icon,
  // while a value missing from both tables, such as `CHAT`, gives `ByChat` and the chat icon.
  const name = { VIDEO: strings.video, AUDIO: strings.voice }[method] ?? strings.ByChat;
  return (
    <PlainView style={look.method}>
      <RowIcon icon={icons[method] ?? selectedChatSvg} size={24} />
      <PlainText style={look.methodText}>
        {strings.appointmentRequest} <PlainSpan style={look.methodName}>{name}</PlainSpan>{' '}
        {strings.youCanChangType}
      </PlainText>
      <ChangeButton onPress={() => options.open()} />
      <CommunicationOptionsModal
        state={options}
        acceptedMethod={method}
        messageId={item.key}
        sessionId={item.appointment}
      />
    </PlainView>
  );
}

function ChangeButton({ onPress }: { onPress: () => void }) {
  // The chevron takes its rotation from the reading direction, as one drawing serves both.
  const rtl = useRtl();
  return (
    <Touchable activeOpacity={0.7} hitSlop={16} onPress={onPress}>
      <Row variant="BlueBase" alignItems="center" justifyContent="center" style={styles.button}>
        <AppText look="note" strong variant="WhiteBase">
          {strings.changeEmail}
        </AppText>
        <AppIcon icon={chevronWhiteIcon} size={12} style={rotationStyle(rtl)} />
      </Row>
    </Touchable>
  );
}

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
const CommunicationOptionsModal = (props: CommunicationOptionsModalProps) =>
  props.state.visible ? <Options {...props} /> : null;

/**
 * Holds the choice and sends it. It is apart from the wrapper above so that its state is created
 * when the sheet becomes visible and dropped when it is hidden.
 */
function Options({ state, acceptedMethod, messageId = '', sessionId }: CommunicationOptionsModalProps) {
  const { appointment } = useChatContext();
  const dispatch = useAppDispatch();
  // Read from the prop at mounting alone: a choice that was never confirmed is forgotten with the
  // sheet, and the next opening begins with the accepted method again.
  const [chosen, setChosen] = useState(acceptedMethod);
  const change = useUpdateAcceptedMethod();
  const problem = useSheet();

  const methods = methodsOf(appointment?.consultant);
  // Undefined when the chosen way is not among those the consultant offers, for instance when the
  // accepted one is no longer in the list. The confirm button then stays disabled until the
  // patient picks one that is.
  const method = methods.find(({ value }) => value === chosen)?.value;
  const confirm = () => {
    // After this line both values are known to be there, also for the type checker.
    if (!appointment || !method) return;
    // An appointment without `id` uses `_id` in its place. Both are compared below, since the
    // notice may carry either. The request takes `id`, while the store is updated by `_id`.
    const { _id, id = _id } = appointment;
    // All sessions with a consultant share the chat, so the notice may be about another one than is open.
    const isOpened = !sessionId || sessionId === _id || sessionId === id;
    // With the session `a1` open, a notice that names `a1` or nothing changes `a1`. A notice that
    // names `b2` sends `b2` and leaves the store alone, because the store holds the opened
    // session.
    const appointmentId = isOpened ? id : sessionId;
    // The answer counts also when the patient has closed the sheet by then.
    change.mutateAsync({ appointmentId, messageId, acceptedMethod: method }).then(
      () => {
        // Runs after the server has agreed. On failure the sheet stays as it is, with the choice
        // kept, and the error window opens over it for another try.
        state.onClose();
        // The rest of the session may have changed meanwhile.
        if (isOpened) dispatch(updateCurrentAppointment(_id, { acceptedMethods: [method] }));
        // Done for either session, as the list can hold one that is not open. Nothing waits for
        // the refetch.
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
      <ErrorWindow state={problem} message={strings.someThingWentWrong} />
    </Sheet>
  );
}

/**
 * The button has minimum sizes rather than fixed ones, so a longer translation can stretch it.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: width(69),
    minHeight: height(33),
    gap: across.tight,
    paddingHorizontal: across.close,
    borderRadius: corner.box,
  },
  list: { gap: down.near },
});

import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { vibrate } from '@/foundation/constants';
import { across, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { setText } from '@/platform/clipboard';
import { useConversation } from '@/shared/conversation/conversation';
import { type ChosenMessage } from '@/shared/conversation/message';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { SheetMessage } from '@/ui-kit/sheets/SheetMessage';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { receivedText } from '../bubbles/TextBubbles';

/** Nothing for a text that doesn't open. */
const canCopy = (message: ChosenMessage) => message.type === 'text' && receivedText(message) !== '';

/** Only the patient's own. What the staff have been sent stays there; what never reached them can be given up. */
const canDelete = ({ isMine, key }: ChosenMessage, isTicketChat = false) => isMine && !(isTicketChat && key);

/** Texts can be copied, and the patient's own messages deleted. With others there is nothing to do. */
const hasOptions = (message: ChosenMessage, isTicketChat?: boolean) =>
  !message.deleted && (canDelete(message, isTicketChat) || canCopy(message));

/** What can be done with the message that the patient has held. */
export function OptionsModal() {
  const { tempMessage, setTempMessage, messages, isTicketChat } = useConversation();
  // It may be taken back while the sheet is open.
  const current = messages.find(({ rowKey }) => rowKey === tempMessage?.rowKey);
  const hasChoice = tempMessage !== null && hasOptions(tempMessage, isTicketChat) && !current?.deleted;
  const sheet = useSheet<ChosenMessage>();
  const close = () => setTempMessage(null);

  const follow = useEffectEvent(() => {
    if (hasChoice) return sheet.open(tempMessage);
    sheet.close();
    if (tempMessage) close();
  });
  useEffect(() => follow(), [tempMessage, hasChoice]);

  // Drawn afresh each time, so that it begins with the first question.
  if (!sheet.visible) return null;
  const { value: message } = sheet;
  const state = { ...sheet, onClose: close };
  return <Options key={`${message.key}${message.rowKey}`} message={message} state={state} />;
}

/** Milliseconds until the sheet has slid out. Phones open no window beside another one. */
const GONE = 400;

interface OptionsProps {
  message: ChosenMessage;
  state: SheetState;
}

function Options({ message, state }: OptionsProps) {
  const { onClose } = state;
  const chat = useConversation();
  const [isSure, setIsSure] = useState(message.onlyToDelete ?? false);

  const copy = () => {
    vibrate();
    void setText(receivedText(message));
    onClose();
  };
  const remove = () => {
    if (chat.images.length === 1) chat.setShowImagesModal(false);
    // It may have been stored since the patient held it.
    const current = chat.messages.find(({ rowKey }) => rowKey === message.rowKey);
    const key = message.key ?? current?.key;
    const fail = () => setTimeout(() => chat.setShowErrorModalMessage(strings.messageNotDeleted), GONE);
    if (key) chat.updateMessage(key, { deleted: true }).catch(fail);
    else if (current?.notSent) chat.forgetMessage(current.rowKey);
    else fail();
    onClose();
  };

  if (isSure) {
    return (
      <Sheet
        state={state}
        title={strings.deleteMessage}
        hidesTitle
        action={
          <Row style={styles.buttons}>
            <ActionButton kind="secondary" btnText={strings.no} onPress={onClose} btnStyle={styles.half} />
            <ActionButton kind="destructive" btnText={strings.yes} onPress={remove} btnStyle={styles.half} />
          </Row>
        }
      >
        <View style={styles.question}>
          <SheetMessage>{strings.sureToDelete2}</SheetMessage>
        </View>
      </Sheet>
    );
  }
  return (
    <Sheet state={state} title={strings.selectOption}>
      <View {...hiddenFromRecordings}>
        {canCopy(message) ? <Option label={strings.copy} onPress={copy} /> : null}
        {canDelete(message, chat.isTicketChat) ? (
          <Option isDangerous label={strings.deleteMessage} onPress={() => setIsSure(true)} />
        ) : null}
      </View>
    </Sheet>
  );
}

function Option(props: { label: string; isDangerous?: boolean; onPress: () => void }) {
  return (
    <Touchable onPress={props.onPress}>
      <Row alignItems="center" style={styles.option}>
        <AppText look="body" variant={props.isDangerous ? 'RedBase' : 'BlackBase'}>
          {props.label}
        </AppText>
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: across.near },
  half: { flex: 1 },
  question: { alignItems: 'center' },
  option: { minHeight: tall.button },
});

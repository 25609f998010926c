import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { MessageInput } from '@/chat-messages';
import { ChatContext } from '@/foundation/contexts';
import { across, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { type CurrentAppointment, useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { ChatReBookAgain } from './ChatReBookAgain';
import { leadsOn } from './chat-opening';
import { endedIcon } from './icons';
import { useChatClosed } from './use-chat-closed';

/** Where the patient writes or speaks, or what there is to do while the chat is closed. */
export function ChatInput({ appointment }: { appointment: CurrentAppointment }) {
  const { chatLoading } = useContext(ChatContext);
  const isVerified = useAppSelector(({ auth }) => Boolean(auth.user?.user.nationalIdVerified));
  const isClosed = useChatClosed(appointment);

  if (chatLoading) return <View style={styles.loading} />;
  if (!isClosed) return <MessageInput />;
  const { consultant } = appointment;
  if (consultant && leadsOn(appointment, isVerified)) {
    return <ChatReBookAgain id={consultant._id} appointment={appointment} />;
  }
  return (
    <Row variant="Gray03" alignItems="center" justifyContent="center" style={styles.ended}>
      <AppIcon icon={endedIcon} size={20} />
      <AppText look="note" variant="Black02" textAlign="center">
        {strings.appointmentEnded}
      </AppText>
    </Row>
  );
}

const styles = StyleSheet.create({
  /** As high as the field that comes, so that the messages stay where they are. */
  loading: { height: height(56) + 2 * down.close },
  ended: { gap: across.close, padding: across.edge },
});

import { strings } from '@/foundation/strings';
import { asText, textOf } from '@/server/app-types';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { selectedChatSvg, selectedVideoSvg, selectedVoiceSvg } from '@/ui-kit/icons/contact';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { PlainSpan, PlainText, PlainView } from '@/ui-kit/view/Plain';
import { CardButton } from './CardButton';
import { CommunicationOptionsModal } from './CommunicationOptionsModal';
import { useNoticeStyles } from './notice-styles';

/** Any other way than these two is a chat. */
const icons: Record<string, string> = { VIDEO: selectedVideoSvg, AUDIO: selectedVoiceSvg };

/** Says how the session will be held, and leads to another choice. */
export function AcceptedMethodMessage({ item }: { item: ChatDisplayMessage }) {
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
  const name = { VIDEO: strings.video, AUDIO: strings.voice }[method] ?? strings.ByChat;
  return (
    <PlainView style={look.method}>
      <RowIcon icon={icons[method] ?? selectedChatSvg} size={24} />
      <PlainText style={look.methodText}>
        {strings.appointmentRequest} <PlainSpan style={look.methodName}>{name}</PlainSpan>{' '}
        {strings.youCanChangType}
      </PlainText>
      <CardButton label={strings.changeEmail} onPress={() => options.open()} />
      <CommunicationOptionsModal state={options} acceptedMethod={method} messageId={item.key} />
    </PlainView>
  );
}

import { StyleSheet } from 'react-native';
import { rotationStyle } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { across, corner } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { asText, textOf } from '@/server/app-types';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { selectedChatSvg, selectedVideoSvg, selectedVoiceSvg } from '@/ui-kit/icons/contact';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { PlainSpan, PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { chevronWhiteIcon } from '../icons';
import { CommunicationOptionsModal } from './CommunicationOptionsModal';
import { useNoticeStyles } from './notice-styles';

/** Any other way than these two is a chat. */
const icons: Record<string, string> = { VIDEO: selectedVideoSvg, AUDIO: selectedVoiceSvg };

/** Says how a session will be held, and leads to another choice. */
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

const styles = StyleSheet.create({
  button: {
    minWidth: width(69),
    minHeight: height(33),
    gap: across.tight,
    paddingHorizontal: across.close,
    borderRadius: corner.box,
  },
});

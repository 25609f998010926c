import { useRef } from 'react';
import { StyleSheet, TextInput, type TextStyle } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down } from '@/foundation/look';
import { fontSize, height, useIsBigScreen, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { HasEmail, HasPhone } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { isPhoneApp } from '@/platform/device';
import { isLoneEnter } from '@/platform/keyboard';
import { useConversation } from '@/shared/conversation/conversation';
import { useDraft } from '@/shared/drafts';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { useFieldLook } from '@/ui-kit/inputs/field-look';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { sendIcon } from '../icons';
import { AttachmentRow } from './AttachmentRow';
import { useRefusal } from './use-refusal';
import { useTypingFlag } from './use-typing-flag';

export type ChatInputType = 'text' | 'voice';

interface ChatTextInputProps {
  /** Changes to the recorder. */
  setType: (type: ChatInputType) => void;
  /** Tells others that the patient writes. An event's chat gives one that does nothing. */
  updateTyping?: (isTyping: boolean) => void;
}

/** Milliseconds in which a keyboard may still report the text that was sent. */
const ECHO = 250;

const nothing = { text: '' };

/** Where the patient writes. What has been begun is still there when they come back to the chat. */
export function ChatTextInput({ setType, updateTyping }: ChatTextInputProps) {
  const { chatId, sendTextMessage } = useConversation();
  const [draft, changeDraft, currentDraft] = useDraft(`chat ${chatId}`, nothing);
  const followTyping = useTypingFlag(chatId, updateTyping);
  const { isRefused, refuse } = useRefusal();
  const shown = isRefused ? '' : draft.text;
  const field = useRef<TextInput>(null);
  const sent = useRef({ text: '', at: 0 });
  const { isBigScreen } = useIsBigScreen();
  const colors = useColors();
  const look = useFieldLook(undefined, { value: shown });

  const change = (next: string) => {
    const isEcho = next === sent.current.text && Date.now() - sent.current.at < ECHO;
    const text = isEcho || !next.trim() ? '' : next;
    changeDraft({ text });
    followTyping(text);
  };

  const send = () => {
    const { text } = currentDraft();
    const written = text.trim();
    followTyping('');
    if (!written) return;
    if (HasPhone(written) || HasEmail(written)) return refuse();
    // At once, so that a second press finds nothing to send.
    changeDraft(nothing);
    sent.current = { text, at: Date.now() };
    // In a browser the press has taken the keyboard away.
    if (!isPhoneApp) field.current?.focus();
    void sendTextMessage(text);
  };

  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      layout={isPhoneApp ? LinearTransition : undefined}
      style={{ backgroundColor: colors.Gray03 }}
    >
      <Row alignItems="flex-end" style={styles.bar}>
        <Row variant="WhiteBase" alignItems="flex-end" style={styles.box}>
          <TextInput
            ref={field}
            {...hiddenFromRecordings}
            {...{ dir: look.dir, rows: 1 }}
            multiline
            value={shown}
            editable={!isRefused}
            onChangeText={change}
            onKeyPress={(event) => {
              if (!isBigScreen || !isLoneEnter(event)) return;
              event.preventDefault();
              send();
            }}
            placeholder={strings.typeHere}
            placeholderTextColor={colors.GrayBase}
            accessibilityLabel={strings.typeHere}
            allowFontScaling={false}
            underlineColorAndroid="transparent"
            keyboardAppearance="light"
            style={[look.style, styles.field, { color: colors.BlackBase }]}
          />
          <Touchable aria-label={strings.send} activeOpacity={0.7} hitSlop={8} onPress={send}>
            <Row variant="BlueBase" alignItems="center" justifyContent="center" style={styles.send}>
              <AppIcon icon={sendIcon} size={20} />
            </Row>
          </Touchable>
        </Row>
        <AttachmentRow isEmpty={!draft.text} onRecord={() => setType('voice')} />
      </Row>
    </Animated.View>
  );
}

const side = height(40);

const styles = StyleSheet.create({
  bar: { gap: across.edge, paddingHorizontal: across.edge, paddingVertical: down.close },
  box: {
    flex: 1,
    gap: width(8),
    padding: down.close,
    borderRadius: side / 2 + down.close,
  },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: side,
    maxHeight: height(150),
    paddingTop: down.close,
    paddingBottom: down.close,
    paddingHorizontal: across.close,
    fontSize: fontSize(15),
    lineHeight: Math.round(1.5 * fontSize(15)),
    textAlignVertical: 'center',
    // The browser's own: the box around it grows with the text, and shows where the focus is.
    fieldSizing: 'content',
    outlineStyle: 'none',
  } as unknown as TextStyle,
  send: { width: side, height: side, borderRadius: corner.round },
});

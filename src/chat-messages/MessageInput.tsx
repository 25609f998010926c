import { useState, useRef, useSyncExternalStore } from 'react';
import { StyleSheet, TextInput, type TextStyle, Keyboard, AppState } from 'react-native';
import Animated, {
  FadeIn,
  FadeOut,
  LinearTransition,
  FadeInLeft,
  FadeInRight,
  FadeOutLeft,
  FadeOutRight,
} from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useAfter } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { fontSize, height, useIsBigScreen, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { HasEmail, HasPhone } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { isInCall, watchInCall } from '@/platform/audio';
import { isIos, isPhoneApp } from '@/platform/device';
import { isLoneEnter, onceCorrected } from '@/platform/keyboard';
import { mergeValue } from '@/platform/realtime';
import { useFirebaseListener } from '@/server/realtime';
import { useConversation } from '@/shared/conversation/conversation';
import { useDraft } from '@/shared/drafts';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { useFieldLook } from '@/ui-kit/inputs/field-look';
import { AnimatedRow } from '@/ui-kit/view/AnimatedRow';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { sendIcon, attachmentIcon, imagesIcon, microphoneIcon } from './icons';
import { ChatVoiceInput } from './voice/ChatVoiceInput';
import { keptRecording } from './voice/kept-recordings';
import { useMicrophone } from './voice/use-microphone';

type MessageInputProps = Pick<ChatTextInputProps, 'updateTyping' | 'hint'>;

/**
 * Where the patient writes or speaks. Draw it only while the chat is open: the recorder switches the microphone on as
 * soon as it is there, unless a recording still waits in it.
 */
export function MessageInput(props: MessageInputProps) {
  const { chatId } = useConversation();
  const [type, setType] = useState<ChatInputType>(() => (keptRecording(chatId) ? 'voice' : 'text'));
  return type === 'text' ? (
    <ChatTextInput setType={setType} {...props} />
  ) : (
    <ChatVoiceInput setType={setType} />
  );
}

export type ChatInputType = 'text' | 'voice';

interface ChatTextInputProps {
  /** Changes to the recorder. Missing where nobody takes voice notes. */
  setType?: (type: ChatInputType) => void;
  /** Tells others that the patient writes. An event's chat gives one that does nothing. */
  updateTyping?: (isTyping: boolean) => void;
  /** What the empty field says. */
  hint?: string;
}

/** Milliseconds in which a keyboard may still report the text that was sent. */
const ECHO = 250;

const nothing = { text: '' };

/** Where the patient writes. What has been begun is still there when they come back to the chat. */
export function ChatTextInput({ setType, updateTyping, hint = strings.typeHere }: ChatTextInputProps) {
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
    // A slow iPhone may also have corrected it only now. Nobody types three letters at once.
    const isEcho = next === sent.current.text || (isIos && next.length > currentDraft().text.length + 2);
    const isLate = isEcho && Date.now() - sent.current.at < ECHO;
    const text = isLate || !next.trim() ? '' : next;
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
            // Phones would show no more than these lines; a browser begins with two without them.
            {...{ dir: look.dir, rows: isPhoneApp ? undefined : 1 }}
            multiline
            value={shown}
            editable={!isRefused}
            onChangeText={change}
            onKeyPress={(event) => {
              if (!isBigScreen || !isLoneEnter(event)) return;
              event.preventDefault();
              send();
            }}
            placeholder={hint}
            placeholderTextColor={colors.GrayBase}
            accessibilityLabel={hint}
            allowFontScaling={false}
            underlineColorAndroid="transparent"
            keyboardAppearance="light"
            style={[
              look.style,
              styles.field,
              isPhoneApp && !shown && styles.empty,
              { color: colors.BlackBase },
            ]}
          />
          <Touchable
            aria-label={strings.send}
            activeOpacity={0.7}
            hitSlop={8}
            onPress={() => onceCorrected(send)}
          >
            <Row variant="BlueBase" alignItems="center" justifyContent="center" style={styles.send}>
              <AppIcon icon={sendIcon} size={20} />
            </Row>
          </Touchable>
        </Row>
        <AttachmentRow isEmpty={!draft.text} onRecord={setType && (() => setType('voice'))} />
      </Row>
    </Animated.View>
  );
}

const side = height(40);

interface AttachmentRowProps {
  /** They stand beside an empty field only. */
  isEmpty: boolean;
  onRecord?: () => void;
}

/** Milliseconds. The buttons come back late, because the patient may write another text at once. */
const DELAY = { hide: 250, show: 500 };

function useIsShown(isEmpty: boolean) {
  const [isShown, setIsShown] = useState(isEmpty);
  useAfter(isEmpty ? DELAY.show : DELAY.hide, () => setIsShown(isEmpty));
  return isShown;
}

/** What can be sent beside a text. */
function AttachmentRow({ isEmpty, onRecord }: AttachmentRowProps) {
  const { sendImageMessage, sendFileMessage } = useConversation();
  const askForMicrophone = useMicrophone();
  // A call has the microphone.
  const isCalling = useSyncExternalStore(watchInCall, isInCall);
  const rtl = useRtl();
  const [Entering, Exiting] = rtl ? [FadeInLeft, FadeOutLeft] : [FadeInRight, FadeOutRight];
  if (!useIsShown(isEmpty)) return null;

  const record = async () => {
    if (await askForMicrophone()) onRecord?.();
  };
  const buttons = [
    { icon: imagesIcon, label: strings.sendPhoto, onPress: sendImageMessage },
    { icon: attachmentIcon, label: strings.sendDocument, onPress: sendFileMessage },
    ...(isCalling || !onRecord
      ? []
      : [{ icon: microphoneIcon, label: strings.recordVoiceNote, onPress: record }]),
  ];
  return (
    <AnimatedRow entering={Entering.duration(200)} exiting={Exiting.duration(150)} style={styles.row}>
      {buttons.map(({ icon, label, onPress }) => (
        <AppPressableIcon
          key={label}
          icon={icon}
          onPress={() => void onPress()}
          touchableOpacity
          touchableProps={{ 'aria-label': label, hitSlop: 8, activeOpacity: 0.6 }}
        />
      ))}
    </AnimatedRow>
  );
}

/** Milliseconds in which the keyboard goes away. */
const KEYBOARD = 400;

/** Tells why a text isn't sent. The field stays empty until the patient has closed the notice. */
function useRefusal() {
  const { showErrorModalMessage, setShowErrorModalMessage } = useConversation();
  const [state, setState] = useState<'none' | 'refused' | 'told'>('none');

  useAfter(state === 'refused' ? KEYBOARD : undefined, () => {
    setShowErrorModalMessage(strings.cannotShare);
    setState('told');
  });

  if (state === 'told' && !showErrorModalMessage) setState('none');

  const refuse = () => {
    Keyboard.dismiss();
    setState('refused');
  };
  return { isRefused: state !== 'none', refuse };
}

/** Lets the consultant see that the patient is typing. `updateTyping` takes its place. */
function useTypingFlag(chatId: string, updateTyping?: (isTyping: boolean) => void) {
  const held = useRef<TypingFlag>(undefined);
  useFirebaseListener(() => {
    if (!chatId) return;
    // Without this mark the chat works all the same.
    const write = (patientTyping: boolean) =>
      void mergeValue(`conversations-typing/${chatId}`, { patientTyping }).catch(() => {});
    const flag = makeTypingFlag(updateTyping ?? write);
    held.current = flag;
    const app = AppState.addEventListener('change', (state) => state !== 'active' && flag.end());
    return () => {
      app.remove();
      flag.end();
      held.current = undefined;
    };
  }, [chatId]);
  return (text: string) => held.current?.follow(text);
}

/** Milliseconds after the last change in which the patient counts as typing. */
const PAUSE = 1000;

type TypingFlag = ReturnType<typeof makeTypingFlag>;

/** Says that the patient is typing at the start of each burst of changes, and that they aren't at its end. */
export function makeTypingFlag(write: (isTyping: boolean) => void) {
  let isTyping = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  function set(next: boolean) {
    clearTimeout(timer);
    if (next) timer = setTimeout(() => set(false), PAUSE);
    if (next !== isTyping) write(next);
    isTyping = next;
  }
  // What an earlier visit has left may still say otherwise.
  write(false);

  return {
    follow: (text: string) => set(text.trim() !== ''),
    end: () => set(false),
  };
}

const lineHeight = Math.round(1.5 * fontSize(15));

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
    lineHeight,
    textAlignVertical: 'center',
    // The browser's own: the box around it grows with the text, and shows where the focus is.
    fieldSizing: 'content',
    outlineStyle: 'none',
  } as unknown as TextStyle,
  // A phone measures an emptied field by the text that was sent, and would leave it as high.
  empty: { maxHeight: lineHeight + 2 * down.close },
  send: { width: side, height: side, borderRadius: corner.round },
  // As high as the button beside it, which stands at the last line of a long text.
  row: { alignItems: 'center', gap: across.edge, height: height(56) },
});

import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut, css, useReducedMotion } from 'react-native-reanimated';
import { Message, MessageList, MessagesListEmpty } from '@/chat-messages';
import { pinBlueIcon } from '@/chat-messages/icons';
import { type MessageRow } from '@/chat-messages/list';
import { useChatContext } from '@/chat/chat-context';
import { useUserId } from '@/foundation/here';
import { useLang } from '@/foundation/language';
import { across, corner, down, lift } from '@/foundation/look';
import { useSecondsLeft } from '@/foundation/seconds-left';
import { serverNow } from '@/foundation/server-time';
import { height, width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { getDurationLabel, isKey } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { onValue } from '@/platform/realtime';
import { useAppSettings } from '@/server/account';
import { textOf } from '@/server/app-types';
import { pictureAddress } from '@/server/consultants';
import { useFirebaseListener } from '@/server/realtime';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { bigEncryptionIcon } from '@/ui-kit/icons/settings';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { ChooseCommunicationOptionHeader } from '../communication/ChooseCommunicationOptionHeader';
import { OngoingSection } from '../communication/OngoingSection';
import { useConsultantName } from '../consultant-name';
import { isClosed } from '../conversation/use-chat-messages';
import { chatIdOf } from '@/shared/encryption/chat-id';
import { LiveView, Spoken } from '@/ui-kit/view/LiveView';
import { clockIcon } from './icons';
import { MessagesHeaderContainer, useHeaderBar } from './MessagesHeader';

/** What the patient and the consultant have written, with what belongs above and below it. */
export function ChatMessagesList() {
  const { messages, getPaginatedMessages, isError, paginatedLoading, toggleImagesModal } = useChatContext();
  const { watcher, setEdge, ...bar } = useHeaderBar();

  const renderItem = useCallback(
    ({ item, newer, isRecent }: MessageRow) => {
      const isVoice = item.type === 'voice';
      return (
        <>
          <Message
            item={item}
            nextItem={isVoice ? newer : null}
            isFirst5Items={isVoice ? isRecent : null}
            toggleImagesModal={item.type === 'image' ? toggleImagesModal : null}
          />
          {isClosed(item) ? <Closed messageKey={item.key!} /> : null}
        </>
      );
    },
    [toggleImagesModal],
  );

  return (
    <View style={styles.frame}>
      <VelmorEndTime />
      <View style={styles.messages}>
        <MessagesHeaderContainer {...bar} />
        <MessageList
          messages={messages}
          sender={useConsultantName()}
          renderItem={renderItem}
          onEndReached={getPaginatedMessages}
          watcher={watcher}
          header={<MessagesListHeader />}
          footer={<MessagesListFooter setEdge={setEdge} />}
          empty={
            isError && !paginatedLoading ? (
              <LoadProblem
                isOffline={false}
                title={strings.errorWhileLoadingMessages}
                hint=""
                onRetry={getPaginatedMessages}
              />
            ) : (
              <MessagesListEmpty />
            )
          }
        />
      </View>
    </View>
  );
}

function Closed({ messageKey }: { messageKey: string }) {
  const { hasKey, tellOfClosed } = useChatContext();
  const tell = useEffectEvent(() => tellOfClosed(messageKey));
  useEffect(() => {
    if (hasKey) tell();
  }, [hasKey]);
  return null;
}

/** How long a reassurance session still lasts. */
function VelmorEndTime() {
  const { appointment, velmorAppointment } = useChatContext();
  if (!appointment.isVelmorAppointment || !velmorAppointment || velmorAppointment.status === 'completed')
    return null;
  return (
    <View style={styles.place}>
      <Row variant="Blue03" alignItems="center" style={styles.pill}>
        <AppIcon icon={clockIcon} size={20} />
        <Timer expiresAt={velmorAppointment.expiresAt} />
      </Row>
    </View>
  );
}

/** Only this text is drawn again each second. */
function Timer({ expiresAt }: { expiresAt?: number }) {
  const label = getDurationLabel(useSecondsLeft(expiresAt, 0, serverNow));
  return (
    <AppText look="note" strong variant="BlueBase" style={styles.digits}>
      {`${strings.appointmentEndIn} ${label}`}
    </AppText>
  );
}

/**
 * Stands above the oldest message: what is still to come, and where the chat begins. `setEdge` takes the height of the
 * notices.
 */
function MessagesListFooter({ setEdge }: { setEdge: (height: number) => void }) {
  const { chatLoading, paginatedLoading, isLastMessages } = useChatContext();
  const { isLoading } = useAppSettings();
  if (chatLoading) return null;
  if (paginatedLoading || isLoading) return <AppSpinner size={37} style={styles.line} />;
  if (!isLastMessages) return <View style={[styles.line, styles.blank]} />;
  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      onLayout={({ nativeEvent }) => setEdge(nativeEvent.layout.height)}
    >
      <Notices />
      <OngoingSection />
    </Animated.View>
  );
}

function Notices() {
  const { appointment } = useChatContext();
  const firstPaid = useAppSelector(({ auth }) => auth.user?.user.firstPaidAppointment);
  const { data: settings } = useAppSettings();
  const language = useLang();
  const program = appointment.program;
  return (
    <View style={styles.notices}>
      <VariantView borderVariant="Gray03" style={styles.encryption}>
        <AppIcon icon={bigEncryptionIcon} size={72} />
        <AppText look="note" variant="GrayBase" textAlign="center">
          {strings.OurMessagesAreEncrypted}
        </AppText>
      </VariantView>
      {program ? (
        <PinnedCard
          title={`${strings.welcomeToMessage} ${textOf(program.name)}`}
          text={textOf(program.chatOpeningText)}
        />
      ) : null}
      {firstPaid && firstPaid === appointment._id ? (
        <PinnedCard
          title={settings?.firstAppointmentPinnedMessageTitle[language]}
          text={settings?.firstAppointmentPinnedMessageSubTitle[language]}
        />
      ) : null}
    </View>
  );
}

function PinnedCard({ title, text }: { title?: string; text?: string }) {
  return (
    <VariantView borderVariant="Gray03" style={styles.card}>
      <Row variant="WhiteBase" alignItems="center" style={styles.chip}>
        <AppIcon icon={pinBlueIcon} size={20} />
        <AppText look="note" strong variant="BlueBase">
          {strings.pinnedMessage}
        </AppText>
      </Row>
      <AppText look="body" strong textAlign="center">
        {title}
      </AppText>
      {text ? (
        <AppText look="note" variant="GrayBase" textAlign="center">
          {text}
        </AppText>
      ) : null}
    </VariantView>
  );
}

/** Stands below the newest message: that the consultant writes, and the choice of how to meet. */
function MessagesListHeader() {
  const { appointment, chatLoading } = useChatContext();
  const { consultant, status } = appointment;
  const isTyping = useConsultantTyping(consultant?._id);
  return (
    <LiveView aria-live="polite">
      {isTyping ? (
        <View role="status" aria-label={strings.consultantWrites} style={styles.typing}>
          <Spoken text={strings.consultantWrites} />
          <ImageWithBlurhash
            imageUri={pictureAddress(consultant?.profile_image ?? '')}
            blurhash={consultant?.profile_image_hash}
            imageStyle={styles.picture}
          />
          <VariantView variant="Gray03" style={styles.bubble}>
            <Dot delay={0} />
            <Dot delay={150} />
            <Dot delay={300} />
          </VariantView>
        </View>
      ) : null}
      {chatLoading && status !== 'pending' ? null : <ChooseCommunicationOptionHeader />}
    </LiveView>
  );
}

function useConsultantTyping(consultantId: string | undefined) {
  const userId = useUserId();
  const [isTyping, setIsTyping] = useState(false);
  useFirebaseListener(() => {
    if (!isKey(consultantId) || !isKey(userId)) return undefined;
    return onValue(`conversations-typing/${chatIdOf(consultantId, userId)}/consultantTyping`, (value) =>
      setIsTyping(Boolean(value)),
    );
  }, [consultantId, userId]);
  return isTyping;
}

const bounce = css.keyframes({
  '0%': { transform: [{ translateY: 0 }] },
  '30%': { transform: [{ translateY: -4 }] },
  '60%': { transform: [{ translateY: 0 }] },
});

function Dot({ delay }: { delay: number }) {
  const { GrayBase } = useColors();
  const isStill = useReducedMotion();
  const moving = {
    animationName: bounce,
    animationDuration: 1200,
    animationDelay: delay,
    animationIterationCount: 'infinite',
  } as const;
  return <Animated.View style={[styles.dot, { backgroundColor: GrayBase }, isStill ? null : moving]} />;
}

const styles = StyleSheet.create({
  frame: { flex: 1, minHeight: 0 },
  messages: { flex: 1, minHeight: 0, overflow: 'hidden' },
  place: { alignItems: 'center', paddingVertical: down.close },
  pill: {
    gap: across.close,
    paddingHorizontal: across.near,
    paddingVertical: down.close,
    borderRadius: corner.round,
  },
  digits: { fontVariant: ['tabular-nums'] },
  line: { marginVertical: height(8), alignSelf: 'center' },
  blank: { height: height(37) },
  notices: { paddingHorizontal: across.edge, paddingVertical: down.edge, gap: down.apart },
  encryption: {
    alignItems: 'center',
    gap: down.near,
    paddingBottom: down.edge,
    borderBottomWidth: 1,
  },
  card: {
    alignItems: 'center',
    gap: down.close,
    marginTop: height(16),
    paddingHorizontal: across.edge,
    paddingBottom: down.edge,
    borderWidth: 1,
    borderRadius: corner.box,
  },
  /** Lies across the upper edge of its card. */
  chip: {
    gap: across.tight,
    marginTop: -height(16),
    paddingHorizontal: across.near,
    height: height(32),
    borderRadius: corner.round,
    ...lift.menu,
  },
  // The consultant's side is the left one in both languages.
  typing: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: across.close,
    paddingHorizontal: across.edge,
    paddingBottom: down.edge,
  },
  picture: { width: width(40), height: width(40), borderRadius: width(20) },
  bubble: {
    flexDirection: 'row',
    gap: 4,
    paddingHorizontal: across.near,
    paddingVertical: down.near,
    borderRadius: 16,
    borderBottomLeftRadius: 0,
  },
  dot: { width: 7, height: 7, borderRadius: 4 },
});

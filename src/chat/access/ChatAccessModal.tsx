import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { envConfig } from '@/foundation/env-config';
import { useUserId } from '@/foundation/here';
import { down, across } from '@/foundation/look';
import { useIsInFront, useWhenInFront } from '@/foundation/navigation/hooks';
import { useCustomInsets, phoneWidth, height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { asRecord } from '@/server/app-types';
import { useFirebaseListener } from '@/server/realtime';
import { useQueuedSheet } from '@/shared/window-queue/window-queue';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { SheetHeaderRow } from '@/ui-kit/sheets/ModalHeader';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useBigModalHeight } from '@/ui-kit/sheets/use-big-modal-height';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { ChatAccessFirstPage } from './ChatAccessFirstPage';
import { ChatAccessSecondPage } from './ChatAccessSecondPage';

const NONE: readonly string[] = [];

/** Tickets that the patient has answered, until the servers have noted it: they may be slow. */
const answered = new Set<string>();

/** The support tickets that wait for the patient's consent. Undefined until they are known, and in the background. */
function useWaitingTickets() {
  const patientId = useUserId();
  const isFocused = useIsInFront();
  const [tickets, setTickets] = useState<string[]>();
  useFirebaseListener(() => {
    if (!isFocused || !isKey(patientId)) return undefined;
    const stop = onValue(`${envConfig.CHAT_ACCESS_REQUEST}/${patientId}`, (node) => {
      const requests = Object.entries(asRecord(node));
      setTickets(requests.filter(([, status]) => status === 'sent').map(([ticketId]) => ticketId));
    });
    return () => {
      stop();
      setTickets(undefined);
    };
  }, [isFocused]);
  return tickets;
}

/**
 * Asks the patient whether the support team may read a conversation. It comes again until there is an answer;
 * only where answering has failed may it wait until the patient comes back to the screen.
 */
export function ChatAccessModal({ translateYModal }: { translateYModal: SharedValue<number> }) {
  const { ongoingCallHeaderHeight } = useCustomInsets();
  const height = useBigModalHeight(ongoingCallHeaderHeight);
  // The ticket that the sheet was opened for stays, whatever the servers write meanwhile.
  const sheet = useQueuedSheet<string>();
  const [postponed, setPostponed] = useState(NONE);
  const tickets = useWaitingTickets();
  // Coming back from another screen, however soon, asks again about all of them.
  useWhenInFront(() => setPostponed(NONE));

  const askNext = useEffectEvent(() => {
    if (sheet.visible) return;
    // A ticket that is asked about again later is a new question.
    if (tickets) for (const ticket of answered) if (!tickets.includes(ticket)) answered.delete(ticket);
    const next = tickets?.find((ticket) => !answered.has(ticket) && !postponed.includes(ticket));
    if (next) sheet.open(next);
    else sheet.close();
  });
  useEffect(() => askNext(), [tickets, postponed, sheet.visible]);

  if (!sheet.visible) return null;
  const ticketId = sheet.value;
  return (
    <SheetWindow onRequestClose={sheet.onClose}>
      <AppBottomSheet
        hideHandle
        closesByDrag={false}
        dragsContents={false}
        avoidsKeyboardOnIos
        show={sheet.show}
        height={height}
        animatedValue={translateYModal}
        onClose={sheet.onClose}
        onCloseAnimationFinished={sheet.onCloseAnimationFinished}
      >
        <ChatAccessModalContent
          key={ticketId}
          ticketId={ticketId}
          onClose={sheet.onClose}
          onAnswered={() => answered.add(ticketId)}
          onFailed={() => {
            answered.delete(ticketId);
            setPostponed((before) => [...before, ticketId]);
          }}
        />
      </AppBottomSheet>
    </SheetWindow>
  );
}

interface ChatAccessModalContentProps {
  ticketId: string;
  onClose: () => void;
  /** A refusal or a consent is on its way. The patient may close the sheet before the servers have taken it. */
  onAnswered: () => void;
  /** An answer didn't get through. */
  onFailed: () => void;
}

/** The question, the code that proves the consent, and the thanks. */
function ChatAccessModalContent(props: ChatAccessModalContentProps) {
  const { ticketId, onClose, onAnswered, onFailed } = props;
  const [page, setPage] = useState(0);
  const [isWhatsapp, setIsWhatsapp] = useState(false);
  const [timerStartTime, setTimerStartTime] = useState<number>();
  const onSent = () => setTimerStartTime(Date.now());
  const shared = { ticketId, isWhatsapp, setIsWhatsapp, onAnswered, onFailed };
  return (
    <View {...hiddenFromRecordings} style={styles.whole}>
      <View style={styles.title}>
        <SheetHeaderRow
          back={null}
          page={page}
          title={page === 1 ? strings.verifyCode : strings.shareConversation}
        />
      </View>
      <PageRow index={page}>
        <Page isActive={page === 0}>
          <ChatAccessFirstPage
            {...shared}
            onAccepted={() => {
              onSent();
              setPage(1);
            }}
            onClose={onClose}
          />
        </Page>
        <Page isActive={page === 1}>
          <ChatAccessSecondPage
            {...shared}
            page={page}
            timerStartTime={timerStartTime}
            onSent={onSent}
            onSuccess={() => setPage(2)}
          />
        </Page>
        <Page takesFocus isActive={page === 2}>
          <ChatAccessSuccessPage page={page} onClose={onClose} />
        </Page>
      </PageRow>
    </View>
  );
}

const TICK = height(166);

function ChatAccessSuccessPage({ page, onClose }: { page: number; onClose: () => void }) {
  return (
    <View style={styles.page}>
      {/* It draws itself only once, so it waits until the patient can see it. */}
      <View style={styles.tick}>{page === 2 ? <SuccessLottie size={TICK} /> : null}</View>
      <LiveView role="status" aria-live="polite" style={styles.texts}>
        {/* A screen reader says what comes into it. */}
        {page === 2 ? (
          <>
            <AppText accessibilityRole="header" look="headline" textAlign="center">
              {strings.agreedSuccessfully}
            </AppText>
            <AppText look="note" variant="GrayBase" textAlign="center">
              {strings.agreedSuccessfullyNote}
            </AppText>
          </>
        ) : null}
      </LiveView>
      <ActionButton btnText={strings.done2} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  title: { ...phoneWidth, paddingVertical: down.edge },
  page: { flex: 1, justifyContent: 'center', paddingHorizontal: across.edge, paddingBottom: down.edge },
  tick: { height: TICK },
  texts: { gap: down.close, marginTop: down.edge, marginBottom: height(64) },
});

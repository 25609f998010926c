import { useEffect, useEffectEvent, useState } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { useIsInFront, useWhenInFront } from '@/foundation/navigation/hooks';
import { envConfig } from '@/foundation/env-config';
import { useCustomInsets } from '@/foundation/sizing';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import { asRecord } from '@/server/app-types';
import { useFirebaseListener } from '@/server/realtime';
import { useQueuedSheet } from '@/shared/window-queue/window-queue';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useBigModalHeight } from '@/ui-kit/sheets/use-big-modal-height';
import { ChatAccessModalContent } from './ChatAccessModalContent';

const NONE: readonly string[] = [];

/** Tickets that the patient has answered since the app was started: the servers may be slow to note it. */
const answered = new Set<string>();

/** The support tickets that wait for the patient's consent, while the screen is in front. */
function useWaitingTickets() {
  const patientId = useUserId();
  const isFocused = useIsInFront();
  const [tickets, setTickets] = useState<string[]>([]);
  useFirebaseListener(() => {
    if (!isFocused || !isKey(patientId)) return undefined;
    const stop = onValue(`${envConfig.CHAT_ACCESS_REQUEST}/${patientId}`, (node) => {
      const requests = Object.entries(asRecord(node));
      setTickets(requests.filter(([, status]) => status === 'sent').map(([ticketId]) => ticketId));
    });
    return () => {
      stop();
      setTickets([]);
    };
  }, [isFocused]);
  return tickets;
}

/**
 * Asks the patient whether the support team may read a conversation. It comes again until there is an answer; only
 * where answering has failed may it wait until the screen is opened anew.
 */
export function ChatAccessModal({ translateYModal }: { translateYModal: SharedValue<number> }) {
  const { ongoingCallHeaderHeight } = useCustomInsets();
  const height = useBigModalHeight(ongoingCallHeaderHeight);
  // The ticket that the sheet was opened for stays, whatever the servers write meanwhile.
  const sheet = useQueuedSheet<string>();
  const [postponed, setPostponed] = useState(NONE);
  const tickets = useWaitingTickets();
  // However short the look at another screen was.
  useWhenInFront(() => setPostponed(NONE));

  const askNext = useEffectEvent(() => {
    if (sheet.visible) return;
    const next = tickets.find((ticket) => !answered.has(ticket) && !postponed.includes(ticket));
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
          onFailed={() => setPostponed((before) => [...before, ticketId])}
        />
      </AppBottomSheet>
    </SheetWindow>
  );
}

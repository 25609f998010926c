import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { HeaderRow } from '@/ui-kit/sheets/ModalHeader';
import { ChatAccessFirstPage } from './ChatAccessFirstPage';
import { ChatAccessSecondPage } from './ChatAccessSecondPage';
import { ChatAccessSuccessPage } from './ChatAccessSuccessPage';

interface ChatAccessModalContentProps {
  ticketId: string;
  onClose: () => void;
  /** The servers have taken a refusal or a consent. */
  onAnswered: () => void;
  /** An answer didn't get through. */
  onFailed: () => void;
}

/** The question, the code that proves the consent, and the thanks. */
export function ChatAccessModalContent(props: ChatAccessModalContentProps) {
  const { ticketId, onClose, onAnswered, onFailed } = props;
  const [page, setPage] = useState(0);
  const [isWhatsapp, setIsWhatsapp] = useState(false);
  const [timerStartTime, setTimerStartTime] = useState<number>();
  const onSent = () => setTimerStartTime(Date.now());
  const shared = { ticketId, isWhatsapp, setIsWhatsapp, onFailed };
  return (
    <View {...hiddenFromRecordings} style={styles.whole}>
      <View style={styles.title}>
        <HeaderRow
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
            onClose={() => {
              onAnswered();
              onClose();
            }}
          />
        </Page>
        <Page isActive={page === 1}>
          <ChatAccessSecondPage
            {...shared}
            page={page}
            timerStartTime={timerStartTime}
            onSent={onSent}
            onSuccess={() => {
              onAnswered();
              setPage(2);
            }}
          />
        </Page>
        <Page takesFocus isActive={page === 2}>
          <ChatAccessSuccessPage page={page} onClose={onClose} />
        </Page>
      </PageRow>
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  title: { ...phoneWidth, paddingVertical: down.edge },
});

import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { splitAtLink } from '@/chat-messages';
import { isSafeLink, openLink } from '@/platform/links';
import { type TicketRecord } from '@/server/support';
import { CountBubble } from '@/ui-kit/icons/CountBubble';
import { CopyButton } from '@/ui-kit/rows/CopyButton';
import { StatusPill } from '@/ui-kit/states/StatusPill';
import { AppText } from '@/ui-kit/text/AppText';
import { FoldingCard } from '@/ui-kit/view/FoldingCard';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface TicketItemProps {
  item: TicketRecord;
  folding: { isOpen: boolean; onToggle: () => void };
  onChat: (ticket: TicketRecord) => void;
}

const typeOf = ({ type }: TicketRecord) =>
  strings.ticketTypes[type as keyof typeof strings.ticketTypes] ?? strings.ticketTypes.SUGGESTION;

const statusOf = ({ status }: TicketRecord) =>
  strings.tickitstatus[status as keyof typeof strings.tickitstatus] ?? '';

/** One request to the staff. A tap shows the whole conversation. */
export function TicketItem({ item, folding, onChat }: TicketItemProps) {
  const { reason, comment, createdAt, ticketNumber, status, type } = item;
  const chat =
    status === 'REQUEST_DATA' ? (
      <ChatButton count={item.totalAdminMessages} onPress={() => onChat(item)} />
    ) : null;
  return (
    <FoldingCard
      title={typeOf(item)}
      label={[typeOf(item), `#${ticketNumber}`, statusOf(item), reason].filter(Boolean).join(', ')}
      badge={folding.isOpen ? null : <TicketstatusItem ticket={item} />}
      grounds={['white', 'Gray02']}
      lines={['Gray03', 'Gray02']}
      folding={folding}
      closedNote={
        <Row alignItems="center" style={styles.closed}>
          <View style={styles.grows}>
            <AppText look="note" variant="Black02">
              {`#${ticketNumber}`}
            </AppText>
            {reason ? (
              <AppText look="note" variant="Black02" numberOfLines={1}>
                {reason}
              </AppText>
            ) : null}
          </View>
          {chat}
        </Row>
      }
    >
      <View style={styles.parts}>
        <TicketItemPart title={strings.ticketNumber}>
          <Row alignItems="center" style={styles.number}>
            <AppText look="note">{ticketNumber}</AppText>
            <CopyButton text={ticketNumber} size={16} />
          </Row>
        </TicketItemPart>
        {type === 'REFUND_REQUEST' ? null : (
          <TicketItemPart title={strings.ticketReason}>
            <AppText look="note">{reason}</AppText>
          </TicketItemPart>
        )}
        <TicketItemPart title={strings.status2}>
          <Row alignItems="center" justifyContent="space-between">
            <TicketstatusItem ticket={item} />
            {chat}
          </Row>
        </TicketItemPart>
        <TicketItemPart title={strings.date}>
          <AppText look="note">{formatDate(createdAt, 'DD/MM/YYYY')}</AppText>
        </TicketItemPart>
        {comment ? (
          <TicketItemPart title={strings.ticketResponse}>
            <Answer>{comment}</Answer>
          </TicketItemPart>
        ) : null}
      </View>
    </FoldingCard>
  );
}

const TicketItemPart = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.part}>
    <AppText look="note" strong>
      {title}
    </AppText>
    {children}
  </View>
);

/** What closes a sentence doesn't belong to the address before it. A bracket does if the address has opened one. */
const withoutEnd = (link: string) =>
  link.replace(link.includes('(') ? /[.,:;!?،؛؟…'"”»\]]+$/ : /[.,:;!?،؛؟…'"”»)\]]+$/, '');

/** An answer of the staff. If it has a web address, a tap opens the first one. */
function Answer({ children }: { children: string }) {
  const found = splitAtLink(children);
  const link = found && withoutEnd(found.link);
  if (!link || !isSafeLink(link)) return <AppText look="note">{children}</AppText>;
  return (
    <Touchable role="link" onPress={() => void openLink(link)}>
      <AppText look="note" variant="BlueBase" style={styles.link}>
        {children}
      </AppText>
    </Touchable>
  );
}

/** A request for data stands out, since the patient has to do something. */
const statusLooks = {
  PENDING: { ground: 'Orange02', text: 'BlackBase' },
  IN_PROGRESS: 'waiting',
  REQUEST_DATA: 'refused',
  COMPLETED: 'done',
} as const;

function TicketstatusItem({ ticket }: { ticket: TicketRecord }) {
  const text = statusOf(ticket);
  return text ? (
    <StatusPill look={statusLooks[ticket.status as keyof typeof statusLooks] ?? 'waiting'}>{text}</StatusPill>
  ) : null;
}

function ChatButton({ count, onPress }: { count: number; onPress: () => void }) {
  const { BlueBase } = useColors();
  return (
    <Touchable
      aria-label={[strings.ticketChat, count || ''].filter(Boolean).join(', ')}
      onPress={onPress}
      style={[styles.chat, { backgroundColor: BlueBase }]}
    >
      <AppText look="note" strong variant="WhiteBase">
        {strings.ticketChat}
      </AppText>
      {count > 0 ? <CountBubble count={Math.min(count, 9)} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  closed: { gap: across.near },
  grows: { flex: 1 },
  parts: { gap: down.edge },
  part: { gap: down.tight },
  number: { gap: across.close },
  link: { textDecorationLine: 'underline' },
  chat: {
    minHeight: tall.chip,
    flexDirection: 'row',
    alignItems: 'center',
    gap: across.tight,
    paddingHorizontal: across.near,
    borderRadius: corner.round,
  },
});

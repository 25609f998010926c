import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down } from '@/foundation/look';
import { phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { type AppointmentRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useReadAgain } from '@/server/query';
import { ticketsKey, type TicketRecord, useGetPatientTicketsAPI, useResetTicket } from '@/server/support';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { ReloadProblem } from '@/ui-kit/lists/ReloadProblem';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { SuccessNews } from '@/ui-kit/states/SuccessNews';
import { TicketChatModal } from '../ticket-chat/TicketChatModal';
import { AddTicketModal } from './AddTicketModal';
import { noTicketsIcon } from './icons';
import { TicketItem } from './TicketItem';

interface TicketsProps {
  /** The session that the patient comes from: a request may be about that one. */
  appointmentId: string | undefined;
  /** Null until it is loaded. */
  appointment: AppointmentRecord | null;
  /** Draws the screen or sheet around the list. `rises` tell how far the sheets above it are open. */
  frame: (list: ReactNode, rises: SharedValue<number>[]) => ReactNode;
}

/** The patient's requests to the staff, and what became of them. */
export function Tickets({ appointmentId, appointment, frame }: TicketsProps) {
  const { bottom } = useCustomInsets();
  const tickets = useGetPatientTicketsAPI();
  // The staff may have asked for something since, and be waiting for an answer.
  useReadAgain(ticketsKey());
  const { mutate: reset } = useResetTicket();
  // The place of the open card. A refresh of the list keeps the same card open.
  const [openAt, setOpenAt] = useState(-1);
  const writing = useSheet();
  const added = useSheet();
  const chat = useSheet<string>();
  const rises = { writing: useSharedValue(0), chat: useSharedValue(0) };

  const openChat = ({ _id, totalAdminMessages }: TicketRecord) => {
    if (totalAdminMessages) reset(_id);
    chat.open(_id);
  };
  return (
    <View {...hiddenFromRecordings} style={styles.whole}>
      {frame(
        <>
          <PagedList
            pages={tickets}
            renderItem={({ item, index }) => (
              <TicketItem
                item={item}
                folding={{
                  isOpen: index === openAt,
                  onToggle: () => setOpenAt(index === openAt ? -1 : index),
                }}
                onChat={openChat}
              />
            )}
            empty={
              <ListNote
                icon={noTicketsIcon}
                title={strings.noTicketsFound}
                hint={strings.noTicketsFoundHint}
              />
            }
            contentContainerStyle={styles.list}
          />
          <View style={[styles.foot, { paddingBottom: down.edge + bottom }]}>
            <ActionButton btnText={strings.addNewTicket} onPress={() => writing.open()} />
          </View>
        </>,
        Object.values(rises),
      )}
      <ReloadProblem pages={tickets} />
      <AddTicketModal
        state={writing}
        appointmentId={appointmentId}
        appointment={appointment}
        animatedValue={rises.writing}
        onDone={() => writing.close(() => added.open())}
      />
      <TicketChatModal state={chat} animatedValue={rises.chat} />
      <Sheet
        hidesTitle
        state={added}
        title={strings.AddedSuccessfully}
        action={<ActionButton btnText={strings.done2} onPress={() => added.close()} />}
      >
        <SuccessNews
          title={strings.AddedSuccessfully}
          text={strings.ticketAddedDescription}
          style={styles.news}
        />
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  list: { ...phoneWidth, paddingHorizontal: across.edge },
  foot: { ...phoneWidth, padding: across.edge },
  news: { gap: 0 },
});

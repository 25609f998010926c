import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { notePatient, within } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { down } from '@/foundation/look';
import { type AppointmentRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { readAnew } from '@/server/appointments';
import { writeErrorText } from '@/server/failures';
import { type NormalTicket, useAddNormalTicket, useAddTicket } from '@/server/support';
import { useDraft } from '@/shared/drafts';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { RadioRow } from '@/ui-kit/inputs/RadioRow';
import { WritingField } from '@/ui-kit/inputs/WritingField';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppText } from '@/ui-kit/text/AppText';

const TYPES = ['SUGGESTION', 'COMPLAIN', 'REQUEST', 'OTHER'] as const;
type Draft = { reason: string; type?: (typeof TYPES)[number] };
const none: Draft = { reason: '' };

const FILING = 'new ticket';

/** Milliseconds. */
const PATIENCE = 5000;

/** A session that is still on its way when the patient sends. Without it the request goes out all the same. */
const awaited = (appointmentId: string | undefined) =>
  appointmentId ? within(PATIENCE, readAnew(appointmentId)).catch(() => undefined) : undefined;

interface AddTicketModalProps {
  state: SheetState;
  /** Known before the session itself, which may arrive while the patient writes. */
  appointmentId: string | undefined;
  /** The session that it is about, if the patient comes from one. */
  appointment: AppointmentRecord | null;
  /** The request is filed, and the sheet may go. */
  onDone: () => void;
  animatedValue?: ReportHolder;
}

/** The patient writes to the staff here. The words stay until they are sent, even if the sheet is closed. */
export function AddTicketModal({ state, appointmentId, appointment, ...props }: AddTicketModalProps) {
  const forSession = useAddTicket();
  const general = useAddNormalTicket();
  const [draft, change, current] = useDraft<Draft>(`${FILING} ${appointmentId ?? ''}`, none);
  const [missing, setMissing] = useState<keyof Draft>();
  const problem = useSheet<string>();
  const isFiling = useLocked(FILING);

  function file(
    { reason, type }: Required<Draft>,
    session: Pick<AppointmentRecord, '_id' | 'consultant'> | undefined,
  ) {
    const ids = { appointment: session?._id, consultant: session?.consultant?._id };
    // An instant session may still wait for its consultant.
    if (ids.appointment && ids.consultant) {
      return forSession.mutateAsync({
        reason,
        type,
        appointment: ids.appointment,
        consultant: ids.consultant,
      });
    }
    return general.mutateAsync({ reason, type } satisfies NormalTicket);
  }

  const submit = () =>
    locked(FILING, async () => {
      const { reason, type } = current();
      setMissing(!reason ? 'reason' : type ? undefined : 'type');
      if (!reason || !type) return;
      const isSamePatient = notePatient();
      const session = appointment ?? (await awaited(appointmentId));
      if (!isSamePatient()) return;
      try {
        await file({ reason, type }, session);
      } catch (error) {
        problem.open(writeErrorText(error));
        return;
      }
      change({ reason: '', type: undefined });
      props.onDone();
    });

  return (
    <Sheet
      state={state}
      title={strings.newTicket}
      isBusy={isFiling}
      animatedValue={props.animatedValue}
      action={<ActionButton btnText={strings.addTicket} isLoading={isFiling} onPress={() => void submit()} />}
    >
      <View style={styles.form}>
        <WritingField
          label={strings.ticketDetails}
          value={draft.reason}
          onChangeText={(reason) => change({ reason })}
          error={missing === 'reason' && !draft.reason ? strings.required : undefined}
        />
        <View accessibilityRole="radiogroup" aria-label={strings.ticketType}>
          <AppText look="text" strong>
            {strings.ticketType}
          </AppText>
          {TYPES.map((type) => (
            <RadioRow
              key={type}
              gestureHandler
              label={strings.ticketTypes[type]}
              isChosen={type === draft.type}
              onPress={() => change({ type })}
            />
          ))}
          {missing === 'type' && !draft.type ? (
            <AppText aria-live="polite" look="note" variant="RedBase">
              {strings.required}
            </AppText>
          ) : null}
        </View>
      </View>
      <ErrorWindow state={problem} />
    </Sheet>
  );
}

const styles = StyleSheet.create({ form: { gap: down.edge } });

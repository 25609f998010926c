import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { across, down, lift } from '@/foundation/look';
import { type ScheduleSlot } from '@/foundation/schedule';
import { phoneWidth, width } from '@/foundation/sizing';
import { type AppointmentRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { consultantScheduleKey, useConsultantSchedule, useGetDurations } from '@/server/consultants';
import { queryClient, useFreshTimes } from '@/server/query';
import { ConsultantCalendar, ConsultantSlots } from '@/shared/calendar/ConsultantCalendar';
import { monthBounds, startOfDay } from '@/shared/calendar/days';
import { useFreeTimes } from '@/shared/calendar/free-times';
import { TimeSummary } from '@/shared/calendar/TimeSummary';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

interface TimeChoiceProps {
  appointment: AppointmentRecord;
  /** All free times come at once; otherwise a month at a time. */
  isFixed: boolean;
  /** Chosen so far. The host keeps it, so that it is there again when the patient comes back. */
  slot: ScheduleSlot | undefined;
  setSlot: (slot: ScheduleSlot | undefined) => void;
  isSending?: boolean;
  onContinue: (slot: ScheduleSlot, durationId: string) => void;
  /** Of the sheet that this stands in. */
  onClose: () => void;
}

/** A new time with the session's own consultant, in its own length. */
export function TimeChoice(props: TimeChoiceProps) {
  const { duration, insuranceRequestItem } = props.appointment;
  const given = insuranceRequestItem?.medicalService?.durationId?._id;
  const lengths = useGetDurations(!given);
  const durationId = given ?? lengths.data?.find((length) => length.duration === duration)?._id;

  if (durationId) return <Times {...props} durationId={durationId} />;
  if (lengths.isFetching) return <AppLoading />;
  if (lengths.isPaused) return <LoadProblem isOffline onRetry={lengths.refetch} />;
  return <TimesProblem onRetry={() => void lengths.refetch()} onClose={props.onClose} />;
}

function Times(props: TimeChoiceProps & { durationId: string }) {
  const { appointment, isFixed, slot, setSlot, isSending = false, onContinue, durationId } = props;
  const consultantId = appointment.consultant?._id;
  const [{ start, end }, setMonth] = useState(() =>
    monthBounds(slot && startOfDay(slot.dateValue.slice(0, 10))),
  );
  const schedule = useConsultantSchedule(durationId, consultantId, ...(isFixed ? [] : [end, start]));
  useFreshTimes(schedule);
  const times = useFreeTimes({
    schedule,
    isFixed,
    month: end,
    onMonthChange: (month) => setMonth(monthBounds(month)),
    slot,
    setSlot,
  });

  // What another screen has read may be gone, and here a press on a time that is taken costs the patient a step.
  useEffect(() => {
    if (!consultantId) return;
    const queryKey = consultantScheduleKey(consultantId);
    void queryClient.invalidateQueries({ queryKey }, { cancelRefetch: false });
  }, [consultantId]);

  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.choice}>
        <ConsultantCalendar times={times} />
        <ConsultantSlots times={times} />
      </ScrollView>
      <VariantView variant="WhiteBase" style={[lift.bar, styles.bar]}>
        <Row alignItems="center" style={styles.foot}>
          <View style={styles.summary}>
            <TimeSummary slot={slot} />
          </View>
          <ActionButton
            btnText={strings.continue}
            enabled={Boolean(slot) && !schedule.isFetching}
            isLoading={isSending}
            onPress={() => slot && onContinue(slot, durationId)}
            btnStyle={styles.button}
          />
        </Row>
      </VariantView>
    </>
  );
}

/** Says that no times can be shown, and offers to try again. */
export function TimesProblem({ onRetry, onClose }: { onRetry: () => void; onClose: () => void }) {
  return (
    <View style={styles.problem}>
      <ListNote icon={emptyIcon} title={strings.someThingWentWrong} />
      <ActionButton btnText={strings.tryAgain} onPress={onRetry} />
      <ActionButton kind="secondary" btnText={strings.close} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  choice: { paddingBottom: down.edge },
  bar: { paddingVertical: down.near },
  foot: { ...phoneWidth, gap: across.near, paddingHorizontal: across.edge },
  summary: { flex: 1 },
  button: { width: width(183) },
  problem: { flex: 1, justifyContent: 'center', gap: down.near, padding: across.edge },
});

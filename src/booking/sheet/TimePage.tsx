import { StyleSheet } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ConsultantCalendar } from '@/shared/calendar/ConsultantCalendar';
import { ConsultantSlots } from '@/shared/calendar/ConsultantSlots';
import { type FreeTimes } from '@/shared/calendar/free-times';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { DurationList, DurationListInTheFly } from '../choices/DurationList';
import { type BookingKind } from './booking-kind';
import { MissingChoices } from './ChoicePage';
import { type useChoices } from './use-choices';

interface TimePageProps {
  kind: BookingKind;
  choices: ReturnType<typeof useChoices>;
  times: FreeTimes;
}

/** The day and the time of the session. */
export function TimePage({ kind, choices, times }: TimePageProps) {
  const { duration, setDuration } = useConsultantProfileContext();
  const isFixed = kind === 'program' || kind === 'freeWithPlus';
  if (!duration && kind !== 'program') {
    if (choices.isLoading) return <MissingChoices choices={choices} />;
    // The length that the patient came with isn't one of this consultant's.
    if (kind === 'usual') {
      return (
        <ScrollView contentContainerStyle={styles.lengths}>
          <DurationList durations={choices.durations} chosen={undefined} onChoose={setDuration} />
        </ScrollView>
      );
    }
    return (
      <LoadProblem
        isOffline={false}
        onRetry={choices.retry}
        title={strings.lengthNotFound}
        hint={strings.lengthNotFoundHint}
      />
    );
  }
  // Insurance pays for one length only, and a session that moves keeps its own.
  const durations = duration && (kind === 'insured' || kind === 'transfer') ? [duration] : choices.durations;
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <ConsultantCalendar times={times} />
      {isFixed ? null : (
        <DurationListInTheFly durations={durations} chosen={duration} onChoose={setDuration} />
      )}
      <ConsultantSlots times={times} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: down.edge },
  lengths: { paddingHorizontal: across.edge, paddingVertical: down.edge },
});

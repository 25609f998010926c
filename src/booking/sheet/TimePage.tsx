import { StyleSheet } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type SessionDuration } from '@/server/consultants';
import { ConsultantCalendar } from '@/shared/calendar/ConsultantCalendar';
import { ConsultantSlots } from '@/shared/calendar/ConsultantSlots';
import { type FreeTimes } from '@/shared/calendar/free-times';
import { smallCrownIcon } from '@/shared/consultant-card/card-icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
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
  const { duration, setDuration, selectedPackage } = useConsultantProfileContext();
  if (kind !== 'program' && !(duration && selectedPackage) && choices.isLoading) {
    return <MissingChoices choices={choices} />;
  }
  if (kind !== 'program' && !duration) {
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
      {kind === 'program' ? null : kind === 'freeWithPlus' ? (
        <FreeSession duration={duration} />
      ) : (
        <DurationListInTheFly durations={durations} chosen={duration} onChoose={setDuration} />
      )}
      <ConsultantSlots times={times} />
    </ScrollView>
  );
}

/** The membership gives a session of its own length, whatever somebody had chosen as a guest. */
const FreeSession = ({ duration }: { duration: SessionDuration | undefined }) => (
  <Row alignItems="center" justifyContent="center" style={styles.free}>
    <AppIcon icon={smallCrownIcon} size={20} />
    <AppText look="text" strong variant="BlueBase">
      {`${strings.includedInPlus} • ${duration?.duration} ${strings.minutes}`}
    </AppText>
  </Row>
);

const styles = StyleSheet.create({
  content: { paddingBottom: down.edge },
  free: { gap: across.close, paddingTop: down.close },
  lengths: { paddingHorizontal: across.edge, paddingVertical: down.edge },
});

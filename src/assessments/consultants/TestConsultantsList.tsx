import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useAppDispatch } from '@/foundation/store';
import { setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { strings } from '@/foundation/strings';
import { useTestConsultants } from '@/server/assessments';
import { type ConsultantRecord } from '@/server/consultants';
import { readSlot } from '@/server/consultants/nearest-slot';
import { useFreshTimes } from '@/server/query';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { SmallConsultantCard } from '@/shared/consultant-card/SmallConsultantCard';
import { useCardItems } from '@/shared/consultant-card/use-card-items';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

/** When somebody has time next. Those without a free time come last. */
function startOf({ nearestIdleTime }: ConsultantRecord) {
  const start = nearestIdleTime && readSlot(nearestIdleTime)?.start.getTime();
  return start || Infinity;
}

// Two without a free time are equal, but their difference is NaN.
const bySlot = (one: ConsultantRecord, other: ConsultantRecord) => startOf(one) - startOf(other) || 0;

/** Whom to talk to after a measure, from edge to edge. Where nobody can be found, nothing stands there. */
export function TestConsultantsList({ test }: { test: string }) {
  const consultants = useTestConsultants({ test });
  useFreshTimes(consultants);
  const { data, isRefetching, isError, isPaused } = consultants;
  const items = useCardItems((data ?? []).toSorted(bySlot));
  const problem = useSheet();
  if (data ? !data.length : isError || isPaused) return null;
  return (
    <View style={styles.section}>
      <Row alignItems="center" style={styles.title}>
        <AppText accessibilityRole="header" look="text" strong>
          {strings.WeRecommendConsultantsWhoWillAssistYou}
        </AppText>
        {isRefetching ? <AppSpinner size={18} /> : null}
      </Row>
      {data ? (
        <SidewaysRow contentContainerStyle={styles.cards}>
          {items.map((item) => (
            <TestConsultantCard key={item._id} item={item} setFetchConsultantError={() => problem.open()} />
          ))}
        </SidewaysRow>
      ) : (
        <AppSpinner />
      )}
      <ErrorWindow state={problem} message={strings.errorWhenLoadingConsultant} />
    </View>
  );
}

interface TestConsultantCardProps {
  item: ConsultantCardItem;
  setFetchConsultantError: (isFailed: boolean) => void;
}

/** Leads to the profile. A booking that follows is known to have begun at a measure. */
function TestConsultantCard({ item, setFetchConsultantError }: TestConsultantCardProps) {
  const dispatch = useAppDispatch();
  const { isOpening, open } = useOpenProfile({
    consultantId: item._id,
    setShowErrorModal: setFetchConsultantError,
    onPress: () => dispatch(setAppointmentTag({ appointmentTag: 'TESTS_APPOINTMENTS' })),
  });
  return <SmallConsultantCard withPrice item={item} isBusy={isOpening} onPress={() => void open()} />;
}

const styles = StyleSheet.create({
  section: { gap: down.near },
  title: { gap: across.close, paddingHorizontal: across.edge },
  cards: { gap: across.edge, paddingHorizontal: across.edge },
});

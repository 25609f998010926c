import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { showInAppReview } from '@/foundation/constants';
import { across, down } from '@/foundation/look';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useAppDispatch } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useInstantOffer } from '@/server/appointments';
import { useGetTests } from '@/server/assessments';
import { MentalHealthCard } from '../record-card';
import { LastTest } from '../history/LastTest';
import { RefernceComponent } from '../history/RefernceComponent';
import { ResultsPage } from '../history/ResultsPage';
import { TestsList } from '../history/TestsList';
import { TestsRecordChart } from '../history/TestsRecordChart';
import { Reminder } from '../reminder/Reminder';
import { findScale, type Scale } from '../scales/catalogue';
import { contentsOf } from '../scales/meanings';
import { HelpAtOnce } from './HelpAtOnce';
import { InstantSessionCard } from './InstantSessionCard';
import { MeasurementsConsultantsController } from './MeasurementsConsultants';
import { MolContentCard } from './MolContentCard';
import { MolProgramCard } from './MolProgramCard';
import { ShynessCourse } from './ShynessCourse';

/** Their result consists of parts. */
const hasParts = (scale: Scale) => Boolean(contentsOf(scale.kind)?.factors);

/** What a measure has shown, right after its last answer. */
export default function TestResultV2() {
  const { test, total, resualtText } = useRouteParams<'myTestResualt'>();
  const scale = findScale('test', test);
  const title = scale && hasParts(scale) ? strings.result : strings.record;
  return (
    <ResultsPage title={title} scale={scale} result={resualtText}>
      {scale && total !== undefined ? <Result scale={scale} total={total} /> : <LastTest data={[]} />}
    </ResultsPage>
  );
}

function Result({ scale, total }: { scale: Scale; total: number }) {
  const { kind, test } = scale;
  const { contentDetails = [], needsHelp = false } = useRouteParams<'myTestResualt'>();
  const tests = useGetTests();
  const offer = useInstantOffer();
  const hasFactors = hasParts(scale);
  useLeavingQuestions(scale, !needsHelp);

  return (
    <>
      {needsHelp ? (
        <View style={styles.card}>
          <HelpAtOnce />
        </View>
      ) : null}
      <LastTest hidesReference hasHelpAbove={needsHelp} data={[{ kind, total }]} />
      {hasFactors ? (
        <>
          <View style={styles.inset}>
            {contentDetails.map((item) => (
              <MolContentCard key={item.title} item={item} />
            ))}
          </View>
          <MolProgramCard test={test} />
        </>
      ) : null}
      {hasFactors ? null : (
        <View style={styles.inset}>
          <RefernceComponent noMarginTop kind={kind} />
        </View>
      )}
      {!offer.isFetching && offer.data?.isEligible ? <InstantSessionCard /> : null}
      <TestsRecordChart kind={kind} />
      <TestsList
        hidesLastTest
        data={tests.data}
        isLoading={tests.isLoading}
        // What was read before still holds when it can't be read again.
        isError={!tests.data && tests.isError}
        isRefetching={tests.isRefetching}
      />
      {kind === 'shyness-scale-test' ? <ShynessCourse /> : null}
      {hasFactors ? (
        <View style={styles.inset}>
          <RefernceComponent kind={kind} />
        </View>
      ) : null}
      {kind === 'meaning-of-life-test' ? null : <MeasurementsConsultantsController />}
      <Reminder kind={kind} />
      <View style={styles.card}>
        <MentalHealthCard />
      </View>
    </>
  );
}

/** The answers have become a result: the next attempt begins without them. The store is asked for stars at the end. */
function useLeavingQuestions({ answers }: Scale, asksForStars: boolean) {
  const dispatch = useAppDispatch();
  const forgetAnswers = useEffectEvent(() => dispatch(answers.reset));
  useEffect(() => {
    forgetAnswers();
  }, []);
  useEffect(() => (asksForStars ? showInAppReview : undefined), [asksForStars]);
}

const styles = StyleSheet.create({
  inset: { paddingHorizontal: across.edge },
  card: { marginTop: down.edge, paddingHorizontal: across.edge },
});

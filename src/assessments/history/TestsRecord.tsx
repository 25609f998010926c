import { strings } from '@/foundation/strings';
import { useGetTests } from '@/server/assessments';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { findScale } from '../scales/catalogue';
import { getResultText } from '../scales/meanings';
import { ResultsPage } from './ResultsPage';
import { TestsList } from './TestsList';
import { TestsRecordChart } from './TestsRecordChart';

/** How the patient is, by the self-assessments taken so far. */
export default function TestsRecord() {
  const { data, isLoading, isError, isPaused, isRefetching, refetch } = useGetTests();
  const newest = data?.[0];
  // Results that were read before still hold when they can't be read again. That there were none says little.
  const isMissing = !newest && (isError || isPaused);

  return (
    <ResultsPage
      title={strings.record}
      scale={findScale('kind', newest?.kind)}
      result={newest && getResultText(newest.kind, newest.total)}
    >
      {isMissing ? (
        <LoadProblem
          isOffline={isPaused}
          title={strings.resultsNotLoaded}
          hint={strings.resultsNotLoadedHint}
          onRetry={() => void refetch()}
        />
      ) : (
        <>
          <TestsList
            data={data}
            // An empty history that is being read again may be older than the first result.
            isLoading={isLoading || (isRefetching && !newest)}
            isError={false}
            isRefetching={isRefetching}
          />
          <TestsRecordChart />
        </>
      )}
    </ResultsPage>
  );
}

import { type ReactNode, useState } from 'react';
import { strings } from '@/foundation/strings';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppLoading } from '@/ui-kit/states/AppLoading';

interface Loading<Data> {
  data: Data | undefined;
  isError: boolean;
  isPaused: boolean;
  refetch: () => unknown;
}

interface ProfileGateProps<Data> {
  stored: Loading<Data>;
  /** Stands above until the questions bring a header of their own. */
  header: ReactNode;
  children: (data: Data) => ReactNode;
}

/**
 * Waits with the questions until it is known what was answered already. They get the first reply only, since
 * a later one would take away what the patient is writing.
 */
export function ProfileGate<Data>({ stored, header, children }: ProfileGateProps<Data>) {
  const [first, setFirst] = useState<{ data: Data }>();
  if (!first && stored.data !== undefined) setFirst({ data: stored.data });
  if (first) return children(first.data);
  return (
    <>
      {header}
      {stored.isError || stored.isPaused ? (
        <LoadProblem
          isOffline={stored.isPaused}
          onRetry={() => void stored.refetch()}
          title={strings.answersNotLoaded}
          hint={strings.answersNotLoadedHint}
        />
      ) : (
        <AppLoading />
      )}
    </>
  );
}

import { strings } from '@/foundation/strings';
import { errorText, gotNoReply } from '@/server/failures';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

/** Says above an open sheet why something wasn't saved. What was entered stays below it. */
export function useSaveProblem() {
  const problem = useSheet<string>();
  return {
    say: problem.open,
    tell: (failure: unknown) =>
      problem.open(gotNoReply(failure) ? strings.makeSureYourConnected : errorText(failure)),
    window: problem.visible ? (
      <ErrorWindow {...problem} message={problem.value} onClose={() => problem.close()} />
    ) : null,
  };
}

import { useEffect, useEffectEvent } from 'react';
import { useRemoveScreen } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

/** For a screen that has nothing to show without its data: says that it couldn't be read, and leads back. */
export function LeavingProblem() {
  const removeScreen = useRemoveScreen();
  const problem = useSheet<string>();
  const tell = useEffectEvent(() => problem.open(strings.someThingWentWrong));
  useEffect(() => tell(), []);
  return <ErrorWindow state={{ ...problem, onClose: () => problem.close(removeScreen) }} />;
}

import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { strings } from '@/foundation/strings';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';

interface ReloadProblemProps {
  /** The query of the list. */
  pages: { data: unknown; isError: boolean; isFetchNextPageError: boolean; errorUpdatedAt: number };
}

/** Tells of a list that couldn't be read again. What was read before stays behind it. */
export function ReloadProblem({ pages }: ReloadProblemProps) {
  const { data, isError, isFetchNextPageError, errorUpdatedAt } = pages;
  const [told, setTold] = useState(errorUpdatedAt);
  const isFocused = useIsFocused();
  const hasFailed = isError && Boolean(data) && !isFetchNextPageError;
  const sheet = {
    show: isFocused && hasFailed && errorUpdatedAt !== told,
    onClose: () => setTold(errorUpdatedAt),
  };
  return <ErrorWindow state={sheet} message={strings.someThingWentWrong} />;
}

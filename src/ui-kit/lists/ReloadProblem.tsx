import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { isWindowOpen } from '@/foundation/navigation/open-windows';
import { strings } from '@/foundation/strings';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';

interface ReloadProblemProps {
  /** The query of the list. */
  pages: { data: unknown; isError: boolean; isFetchNextPageError: boolean; errorUpdatedAt: number };
}

/** Tells of a list that couldn't be read again. What was read before stays behind it. */
export function ReloadProblem({ pages }: ReloadProblemProps) {
  const { data, isError, isFetchNextPageError, errorUpdatedAt } = pages;
  const told = useRef(errorUpdatedAt);
  const [isOpen, setIsOpen] = useState(false);
  const isFocused = useIsFocused();
  const hasFailed = isFocused && isError && Boolean(data) && !isFetchNextPageError;
  useEffect(() => {
    if (!hasFailed || errorUpdatedAt === told.current) return;
    told.current = errorUpdatedAt;
    // The list also reloads by itself. Whoever has opened something from it isn't interrupted for that.
    setIsOpen(!isWindowOpen());
  }, [hasFailed, errorUpdatedAt]);
  const sheet = { show: isOpen && hasFailed, onClose: () => setIsOpen(false) };
  return <ErrorWindow state={sheet} message={strings.someThingWentWrong} />;
}

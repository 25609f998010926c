import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { isWindowOpen } from '@/foundation/navigation/open-windows';
import { strings } from '@/foundation/strings';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';

interface ReloadProblemProps {
  /** The query of the list. */
  pages: { data: unknown; isError: boolean; isFetchNextPageError: boolean; errorUpdatedAt: number };
}

/** Says that a list couldn't be read again. Its earlier contents stay behind this. */
export function ReloadProblem({ pages }: ReloadProblemProps) {
  const { data, isError, isFetchNextPageError, errorUpdatedAt } = pages;
  const told = useRef(errorUpdatedAt);
  const [isOpen, setIsOpen] = useState(false);
  const isFocused = useIsFocused();
  const hasFailed = isFocused && isError && Boolean(data) && !isFetchNextPageError;
  // Or the next failure would flash up over whatever the patient has opened by then.
  if (isOpen && !hasFailed) setIsOpen(false);
  useEffect(() => {
    if (!hasFailed || errorUpdatedAt === told.current) return;
    told.current = errorUpdatedAt;
    // The list also reloads by itself. That must not interrupt a patient who has opened something from it.
    setIsOpen(!isWindowOpen());
  }, [hasFailed, errorUpdatedAt]);
  const sheet = { show: isOpen, onClose: () => setIsOpen(false) };
  return <ErrorWindow state={sheet} message={strings.someThingWentWrong} />;
}

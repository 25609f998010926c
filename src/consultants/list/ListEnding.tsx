import { type ReactElement } from 'react';
import { type ListedPages } from './ConsultantRows';
import { EmptyComponent } from './EmptyComponent';
import { ListFooter } from '@/ui-kit/lists/ListFooter';
import { LoadingConsultants } from './LoadingConsultants';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';

interface ListEndingProps {
  list: ListedPages;
  hideFooter?: boolean;
  empty?: ReactElement;
}

/** What stands below the rows, or in their place while there are none. */
export function ListEnding({ list, hideFooter, empty }: ListEndingProps) {
  const { data, isFetchingNextPage, hasNextPage, isFetchNextPageError } = list;
  if (!data) {
    const isWaiting = list.isPaused && !list.isIdle;
    if (list.isError || isWaiting) {
      return <LoadProblem isOffline={isWaiting} onRetry={() => void list.refetch()} />;
    }
    return <LoadingConsultants />;
  }
  if (!data.length) return empty ?? <EmptyComponent />;
  return (
    <ListFooter
      isFetchingNextPage={isFetchingNextPage}
      showEndMessage={!hasNextPage}
      hideFooter={hideFooter}
      isOffline={list.isPaused}
      onRetry={isFetchNextPageError ? () => void list.fetchNextPage() : undefined}
    />
  );
}

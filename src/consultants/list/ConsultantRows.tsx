import { type ReactElement, type Ref, useDeferredValue } from 'react';
import { type FlatListProps, StyleSheet, type ViewStyle } from 'react-native';
import { type ConsultantsResult } from '@/consultants/search';
import { useIsBigScreen, widthWithFloor } from '@/foundation/sizing';
import { useReachedEnd } from '@/ui-kit/lists/use-reached-end';
import { AppList } from '@/ui-kit/lists/AppList';
import { type ListHandle } from '@/ui-kit/lists/list-types';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type CardSettings, ConsultantRow, type ConsultantLine, linesOf } from './ConsultantRow';
import { ListEnding } from './ListEnding';
import { ProfileErrorSheet } from './ProfileErrorSheet';

/** What a list needs of its query. */
export type ListedPages = Pick<
  ConsultantsResult,
  | 'data'
  | 'isError'
  | 'isIdle'
  | 'isPaused'
  | 'hasNextPage'
  | 'isFetchingNextPage'
  | 'isFetchNextPageError'
  | 'isRefetching'
  | 'fetchNextPage'
> & { refetch: () => unknown };

interface ConsultantRowsProps {
  list: ListedPages;
  card?: Omit<CardSettings, 'setShowErrorModal'>;
  /** Offers the matching questions after every tenth consultant. */
  offersHelp?: boolean;
  /** Nothing floats over the bottom of the list. */
  hideFooter?: boolean;
  /** Scrolls with the rows unless its frame is held. */
  header?: ReactElement;
  headerFrameStyle?: ViewStyle;
  onScroll?: FlatListProps<unknown>['onScroll'];
  isRefreshing?: boolean;
  onRefresh?: () => void;
  /** What stands in the place of rows when nobody is found. */
  empty?: ReactElement;
  ref?: Ref<ListHandle>;
}

const keyOf = ({ items }: ConsultantLine) => items[0]?._id ?? '';

/** A new page of the same list is drawn in the pauses of the scrolling that has called for it; all else at once. */
function useGrowingLines(lines: ConsultantLine[]) {
  const drawn = useDeferredValue(lines);
  const isNextPage = drawn.length > 0 && drawn.length < lines.length && drawn[0] === lines[0];
  return isNextPage ? drawn : lines;
}

/** The scrolling part of every list: consultants in one or two columns, page after page. */
export function ConsultantRows({
  list,
  card,
  offersHelp = false,
  hideFooter,
  ref,
  ...frame
}: ConsultantRowsProps) {
  const { isBigScreen } = useIsBigScreen();
  const columns = isBigScreen ? 2 : 1;
  const errorModal = useModalState();
  const { onShow } = errorModal;
  const settings = { ...card, setShowErrorModal: onShow };
  const lines = useGrowingLines(linesOf(list.data ?? [], columns, offersHelp));

  const loadMore = () => {
    if (list.data && list.hasNextPage && !list.isFetchingNextPage) void list.fetchNextPage();
  };
  const reachedEnd = useReachedEnd(list.isRefetching, loadMore);

  return (
    <>
      <AppList
        animated
        hideIndicator
        key={`consultants-list-${columns}`}
        ref={ref}
        data={lines}
        keyExtractor={keyOf}
        renderItem={({ item }) => <ConsultantRow line={item} columns={columns} card={settings} />}
        ListHeaderComponent={frame.header}
        ListHeaderComponentStyle={frame.headerFrameStyle}
        // The ending speaks for a list without rows.
        loading
        ListFooterComponentStyle={styles.rest}
        ListFooterComponent={
          <VariantView variant="WhiteSurface" style={styles.ending}>
            <ListEnding list={list} hideFooter={hideFooter} empty={frame.empty} />
          </VariantView>
        }
        onScroll={frame.onScroll}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        onEndReached={reachedEnd}
        onEndReachedThreshold={0.5}
        refreshing={frame.isRefreshing}
        onRefresh={frame.onRefresh}
        style={styles.list}
      />
      <ProfileErrorSheet modal={errorModal} />
    </>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  /** Few rows leave no gap to what lies behind the list. */
  rest: { flexGrow: 1 },
  ending: { flexGrow: 1, paddingHorizontal: widthWithFloor(16) },
});

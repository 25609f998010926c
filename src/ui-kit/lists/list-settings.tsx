import { AppText } from '@/ui-kit/text/AppText';
import { type AppListV2Props } from './list-types';

/**
 * Rows of lists up to this length all stay drawn: what was typed, opened or chosen in them survives scrolling, and
 * scrolling costs nothing. Drawing longer lists whole would hold up the screen, so they draw what is near.
 */
export const ROWS_ALL_DRAWN = 100;

/** Counts are rows, the window is measured in visible lengths. */
export function drawing(count: number) {
  const isLong = count > ROWS_ALL_DRAWN;
  return {
    initialNumToRender: isLong ? 20 : 100000,
    maxToRenderPerBatch: isLong ? 10 : 100000,
    windowSize: count > 50 ? Math.min(count, ROWS_ALL_DRAWN) / 4 : 21,
  };
}

const noData = (
  <AppText look="text" variant="Black02" textAlign="center" style={{ padding: 24 }}>
    No Data
  </AppText>
);

const keyByPosition = (_item: unknown, index: number) => String(index);

/** The properties of the platform's list that both kit lists set. What the caller gives beside them wins. */
export function listSettings<Item>(list: AppListV2Props<Item>) {
  const {
    ListNoDataComponent = noData,
    hideIndicator = false,
    contentContainerStyle,
    onEndReachedThreshold,
    ...rest
  } = list;
  return {
    ...drawing(list.data?.length ?? 0),
    showsVerticalScrollIndicator: !hideIndicator,
    showsHorizontalScrollIndicator: !hideIndicator,
    contentContainerStyle: [{ flexGrow: 1 }, contentContainerStyle],
    keyExtractor: keyByPosition,
    onEndReachedThreshold: onEndReachedThreshold || 0.5,
    ListEmptyComponent: list.data && !list.loading ? ListNoDataComponent : null,
    ...rest,
  };
}

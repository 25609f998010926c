import { AppText } from '@/ui-kit/text/AppText';
import { type AppListV2Props } from './list-types';

/**
 * Lists up to this length keep all their rows drawn. So what was typed, opened or chosen in a row survives
 * scrolling, and scrolling is cheap. Longer lists would hold up the screen, so they only draw what is near.
 */
export const ROWS_ALL_DRAWN = 100;

/** `windowSize` is in visible lengths, the others in rows. */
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

/** The properties that both of the kit's lists set for the platform's. Those of the caller count more. */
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
    // Whoever has typed what they look for chooses with one tap. By itself a list only closes the keyboard.
    keyboardShouldPersistTaps: 'handled' as const,
    ListEmptyComponent: list.data && !list.loading ? ListNoDataComponent : null,
    ...rest,
  };
}

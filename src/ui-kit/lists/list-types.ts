import { type ComponentType, type ReactElement, type Ref } from 'react';
import { type FlatList, type FlatListProps } from 'react-native';
import { type FlatListPropsWithLayout } from 'react-native-reanimated';

/** What a screen can do with a list that it holds. */
export type ListHandle = Pick<
  FlatList,
  'scrollToOffset' | 'scrollToEnd' | 'scrollToIndex' | 'getScrollableNode' | 'flashScrollIndicators'
>;

/** Holds the header in sight, in the way of each platform: from `useLeavingHeader` or `usePinnedEnd`. */
export type HeldHeader = Pick<
  FlatListProps<unknown>,
  'ListHeaderComponentStyle' | 'stickyHeaderIndices' | 'StickyHeaderComponent'
>;

/** A list of the platform, and what it is drawn in. */
export interface BuiltInListProps<Item> extends Omit<FlatListProps<Item>, 'data'> {
  data?: readonly Item[] | null;
  /** While this is set, the list doesn't say that it is empty. */
  loading?: boolean;
  /** Accepts animated scroll handlers and layout transitions of the rows. */
  animated?: boolean;
  itemLayoutAnimation?: FlatListPropsWithLayout<Item>['itemLayoutAnimation'];
  /** For lists inside containers that are dragged. */
  gestureHandler?: boolean;
  ref?: Ref<ListHandle>;
}

/** `data` is missing until something has been loaded. */
export interface AppListV2Props<Item> extends BuiltInListProps<Item> {
  /** Shown if the data are empty. */
  ListNoDataComponent?: ReactElement | null;
  hideIndicator?: boolean;
}

export interface AppListProps<Item> extends AppListV2Props<Item> {
  /** Replaces the built-in lists, for instance by that of the snapping sheet. */
  // Sheets have their own types for their lists. These take the properties that all lists share.
  ExternalFlatList?: ComponentType<never>;
}

import { type ComponentType, type ReactElement, type Ref } from 'react';
import { type FlatList, type FlatListProps } from 'react-native';
import { type FlatListPropsWithLayout } from 'react-native-reanimated';

/** What a screen can do with a list that it holds. */
export type ListHandle = Pick<
  FlatList,
  'scrollToOffset' | 'scrollToEnd' | 'scrollToIndex' | 'getScrollableNode' | 'flashScrollIndicators'
>;

/** A platform list and the surroundings that it is drawn in. */
export interface BuiltInListProps<Item> extends Omit<FlatListProps<Item>, 'data'> {
  data?: readonly Item[] | null;
  /** While set, no empty view is shown. */
  loading?: boolean;
  /** Accepts animated scroll handlers and layout transitions of the rows. */
  animated?: boolean;
  itemLayoutAnimation?: FlatListPropsWithLayout<Item>['itemLayoutAnimation'];
  /** For lists inside containers that are dragged. */
  gestureHandler?: boolean;
  ref?: Ref<ListHandle>;
}

/** `data` is absent while nothing has been loaded. */
export interface AppListV2Props<Item> extends BuiltInListProps<Item> {
  /** Shown when the data came and is empty. */
  ListNoDataComponent?: ReactElement | null;
  hideIndicator?: boolean;
}

export interface AppListProps<Item> extends AppListV2Props<Item> {
  /** Used in place of the built-in lists, such as the list of the snapping sheet. */
  // Sheets describe their lists by types of their own; they take the properties that all lists share.
  ExternalFlatList?: ComponentType<never>;
}

import { type ComponentType } from 'react';
import { BuiltInList } from './BuiltInList';
import { listSettings } from './list-settings';
import { type AppListProps } from './list-types';

/** The app's list: rows, an empty view, and pulling down to load again. */
export function AppList<Item>({ ExternalFlatList, ...list }: AppListProps<Item>) {
  const List = (ExternalFlatList ?? BuiltInList<Item>) as ComponentType<object>;
  return <List {...listSettings(list)} />;
}

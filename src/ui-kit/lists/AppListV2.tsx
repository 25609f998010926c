import { BuiltInList } from './BuiltInList';
import { listSettings } from './list-settings';
import { type AppListV2Props } from './list-types';

/** `AppList` whose rows are always known by their position, whatever key the caller names. */
export function AppListV2<Item>({ keyExtractor: _ignored, ...list }: AppListV2Props<Item>) {
  return <BuiltInList {...listSettings(list)} />;
}

import { BuiltInList } from './BuiltInList';
import { listSettings } from './list-settings';
import { type AppListV2Props } from './list-types';

/** `AppList` whose rows are always identified by their position, even if the caller gives a key. */
export function AppListV2<Item>({ keyExtractor: _ignored, ...list }: AppListV2Props<Item>) {
  return <BuiltInList {...listSettings(list)} />;
}

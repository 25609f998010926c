import { BrowserList } from './BrowserList';
import { FlatLists } from './FlatLists';
import { type BuiltInListProps } from './list-types';

/** Lists that run sideways or upwards, or that report what is in sight, are short: the platform's own serves them. */
export function BuiltInList<Item>(props: BuiltInListProps<Item>) {
  const isOrdinary =
    !props.horizontal &&
    !props.inverted &&
    !props.onViewableItemsChanged &&
    !props.viewabilityConfigCallbackPairs;
  return isOrdinary ? <BrowserList {...props} /> : <FlatLists {...props} />;
}

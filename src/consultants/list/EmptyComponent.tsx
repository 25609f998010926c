import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { ListNote } from '@/ui-kit/lists/ListNote';

/** What somebody asked of a list, besides the choices of the filter screen. */
export type Narrowing = {
  name?: string;
  hasDay?: boolean;
  /** A chip or a sheet leaves some consultants out. */
  isFiltered?: boolean;
};

/** Names what to change; with several reasons for an empty list, there should be fewer of them. */
function hintFor({ name, hasDay, isFiltered }: Narrowing) {
  if (isFiltered || (name && hasDay)) return strings.plzEditFiltersList;
  return hasDay ? strings.emptyDayHint : strings.emptyConsultantsHint;
}

/** Nobody matches. */
export function EmptyComponent({ hideHint, ...narrowing }: Narrowing & { hideHint?: boolean }) {
  const hasSelection = useAppSelector((state) => state.consultantsFilters.selectedItemsCount > 0);
  const hint = hintFor({ ...narrowing, isFiltered: narrowing.isFiltered || hasSelection });
  return (
    <ListNote
      icon={emptyIcon}
      title={narrowing.name ? strings.noSearchResult : strings.noResult}
      hint={hideHint ? undefined : hint}
      isLow={hideHint}
    />
  );
}

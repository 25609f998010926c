import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { emptyIcon } from './icons';
import { ListNote } from './ListNote';

/** Nobody matches. With filters chosen, those are what to change. */
export function EmptyComponent({ hideHint }: { hideHint?: boolean }) {
  const isFiltered = useAppSelector((state) => state.consultantsFilters.selectedItemsCount > 0);
  const hint = isFiltered ? strings.plzEditFiltersList : strings.emptyConsultantsHint;
  return (
    <ListNote icon={emptyIcon} title={strings.noResult} hint={hideHint ? undefined : hint} isLow={hideHint} />
  );
}

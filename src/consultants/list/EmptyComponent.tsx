import { type ListChoices } from '../search/use-consultants';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';

/** Names what to change: the filters, where several choices may have emptied the list. */
function hintFor(choices: Partial<ListChoices>, hasSelection: boolean) {
  const { name, subcategory, businessType, typeId, isHalvioPlusConsultants, sortBy } = choices;
  const hasDay = Boolean(choices.selectedTimeSlots?.length || choices.nearestIdleTimeStartDate);
  const isFiltered =
    hasSelection ||
    subcategory ||
    businessType ||
    typeId ||
    isHalvioPlusConsultants ||
    sortBy?.insuranceConsultants;
  if (isFiltered || (name && hasDay)) return strings.plzEditFiltersList;
  return hasDay ? strings.emptyDayHint : strings.emptyConsultantsHint;
}

interface EmptyComponentProps {
  choices?: Partial<ListChoices>;
  hideHint?: boolean;
}

/** No specialist matches. */
export function EmptyComponent({ choices = {}, hideHint }: EmptyComponentProps) {
  const hasSelection = useAppSelector((state) => state.consultantsFilters.selectedItemsCount > 0);
  return (
    <ListNote
      icon={emptyIcon}
      title={choices.name ? strings.noSearchResult : strings.noResult}
      hint={hideHint ? undefined : hintFor(choices, hasSelection)}
      isLow={hideHint}
    />
  );
}

import { useState } from 'react';
import { type Narrowing } from '@/consultants/list/EmptyComponent';
import { useFilterSelection } from '@/consultants/list/use-filter-selection';
import { type OpenedList, useConsultants } from '@/consultants/search/use-consultants';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useAppSelector } from '@/foundation/store';
import { appliedSelection } from '@/foundation/store/slices/consultants-filters';
import { noSortChoice, type TimeWindow } from '@/server/consultants';
import { ClinicConsultantsComponent } from './ClinicConsultantsComponent';

/**
 * The consultant type that the list shows: at first that of the clinic's first tab. The filter screen counts consultants
 * of all types, so whoever applies a choice finds all of them until they tap a tab.
 */
function useTypeOfTab(first: string | undefined) {
  const selection = useAppSelector(appliedSelection);
  const [chosen, setChosen] = useState<{ typeId?: string; selection: typeof selection }>({
    typeId: first,
    selection: null,
  });
  const typeId = chosen.selection === selection ? chosen.typeId : selection ? undefined : first;
  return [typeId, (next: string) => setChosen({ typeId: next, selection })] as const;
}

/** What a clinic's list is asked for, and what answers. */
function useClinicList(opened: OpenedList) {
  useFilterSelection({ restores: false });
  const [typeId, setTypeId] = useTypeOfTab(opened.consultantTypeIds?.[0]);
  const [name, setName] = useState('');
  const [sortBy, setSortBy] = useState(noSortChoice);
  const [subcategory, setSubcategory] = useState<string | null>(null);
  const [selectedTimeSlots, setSelectedTimeSlots] = useState<TimeWindow>([]);
  const [isHalvioPlusConsultants, setIsHalvioPlusConsultants] = useState(false);

  const list = useConsultants('clinics', {
    opened,
    sortBy,
    subcategory,
    name,
    subClinics: opened.subClinics,
    mainClinics: opened.mainClinics,
    hideTabs: opened.hideTabs,
    tabTypeId: typeId,
    selectedTimeSlots,
    isHalvioPlusConsultants,
  });

  const narrowing: Narrowing = {
    name,
    hasDay: selectedTimeSlots.length > 0,
    isFiltered: Boolean(isHalvioPlusConsultants || sortBy.insuranceConsultants || subcategory),
  };

  // Apart from the list, so that a new page of it draws nothing anew but rows.
  const choices = {
    narrowing,
    typeId,
    setTypeId,
    name,
    setName,
    sortBy,
    setSortBy,
    setSubcategory,
    selectedTimeSlots,
    setSelectedTimeSlots,
    isHalvioPlusConsultants,
    setIsHalvioPlusConsultants,
    /** Somebody looks for one consultant in particular: the switch between types steps back, its choice stays. */
    isNarrowed: Boolean(subcategory || name || selectedTimeSlots.length),
  };
  return { list, choices };
}

export type ClinicList = ReturnType<typeof useClinicList>;

export function ClinicConsultantsHOC() {
  const opened = useRouteParams<'new-consultants-screen'>();
  const { list, choices } = useClinicList(opened);
  return <ClinicConsultantsComponent list={list} choices={choices} opened={opened} />;
}

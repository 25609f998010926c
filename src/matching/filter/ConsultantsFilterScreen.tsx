import { useEffect } from 'react';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { store, useAppDispatch, useAppSelector } from '@/foundation/store';
import { type FilterItem, type MultiChoiceFilter } from '@/foundation/store/slices/consultants-filters';
import { strings } from '@/foundation/strings';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { type FilterParams } from './sections';
import { SectionsList } from './SectionsList';
import { Submit } from './Submit';
import { useConsultantsFilters } from './use-consultants-filters';

export default function ConsultantsFilterHOC() {
  const list = useRouteParams<'consultants-filter-screen'>();
  return <ConsultantsFilter list={list} {...useConsultantsFilters(list)} />;
}

type ConsultantsFilterProps = ReturnType<typeof useConsultantsFilters> & { list: FilterParams };

/** Narrows the list that the patient came from, and tells beforehand how many consultants will be left. */
function ConsultantsFilter({ list, questions, loading, isPaused, isError, retry }: ConsultantsFilterProps) {
  const dispatch = useAppDispatch();
  const selectedItems = useAppSelector(({ consultantsFilters }) => consultantsFilters.selectedItems);
  useGivenUpChoice();

  const setSelectedItems = (value: string | number[], itemType: FilterItem) => {
    if (Array.isArray(value)) {
      dispatch({ type: 'set-selected-items', itemType: 'budget', value });
      return;
    }
    dispatch({ type: 'set-selected-items', itemType: itemType as MultiChoiceFilter, value });
    // Qualifications are those of a type.
    if (itemType === 'typeId') dispatch({ type: 'reset-selected-items', itemType: 'subTypes' });
  };

  return (
    <AppScreenContainer>
      <AppStatusBar translucent barStyle="dark-content" />
      <AppHeader title={strings.consultantsFiltration} />
      {!loading ? (
        <>
          <SectionsList
            questions={questions}
            selectedItems={selectedItems}
            setSelectedItems={setSelectedItems}
          />
          <Submit selectedItems={selectedItems} list={list} />
        </>
      ) : isPaused || isError ? (
        <LoadProblem isOffline={isPaused} onRetry={retry} title={strings.filterNotLoaded} />
      ) : (
        <AppLoading />
      )}
    </AppScreenContainer>
  );
}

/**
 * Whoever leaves without applying finds the list as it was. Only whoever has taken back every choice wants none: there
 * is nothing left to apply.
 */
function useGivenUpChoice() {
  const dispatch = useAppDispatch();
  useEffect(
    () => () => {
      const { selectedItemsCount } = store.getState().consultantsFilters;
      dispatch({ type: selectedItemsCount ? 'set-old-values-in-state' : 'clear-selected-items' });
    },
    [dispatch],
  );
}

/*
 * Renders a filter bar together with the sheets behind its chips and keeps the open state of each
 * sheet, while the chosen order and the Plus limit stay with the caller. A chip calls an `onShow`,
 * the sheet reads the current value from the props, and a choice travels back through `setSortBy`
 * or `setIsHalvioPlusConsultants`. The new value then reaches both the bar and the sheets with the
 * next render.
 */
import { FiltersList, type FiltersListProps } from '@/consultants/filter-bar/FiltersList';
import { type SortChoice } from '@/server/consultants';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { SortModal } from './SortModal';
import { HalvioPlusConsultantsFilterModal, InsuranceConsultantsModal } from './ViewByModal';

/**
 * The omitted props are supplied below, except `sortBy`, which is declared again because the
 * sheets need it too.
 */
interface FiltersWithSheetsProps extends Omit<
  FiltersListProps,
  | 'AllowBack'
  | 'handlePresentModalPress'
  | 'showInsuranceConsultantsModal'
  | 'showHalvioPlusConsultantsModal'
  | 'sortBy'
> {
  sortBy: SortChoice;
  /**
   * Takes a value or an updater: the sort sheet sends a whole order, the insurance sheet a
   * function that changes one field of it.
   */
  setSortBy: (next: SortChoice | ((sortBy: SortChoice) => SortChoice)) => void;
  isHalvioPlusConsultants: boolean;
  setIsHalvioPlusConsultants: (isHalvioPlusConsultants: boolean) => void;
}

/** The chips above a list with the three sheets that they open: its order, the patient's insurance, and Plus. */
export function FiltersWithSheets(props: FiltersWithSheetsProps) {
  // The two setters are split off so that they don't reach `FiltersList` with the spread.
  const { setSortBy, setIsHalvioPlusConsultants, ...bar } = props;
  const { sortBy, isHalvioPlusConsultants, opened } = bar;
  const sort = useModalState();
  const insurance = useModalState();
  const plus = useModalState();
  return (
    <>
      <FiltersList
        AllowBack
        {...bar}
        handlePresentModalPress={sort.onShow}
        showInsuranceConsultantsModal={insurance.onShow}
        showHalvioPlusConsultantsModal={plus.onShow}
      />
      {/* Made anew each time, so that it opens with the list's order. */}
      {sort.visible ? (
        <SortModal
          show={sort.show}
          setShow={sort.onClose}
          onCloseAnimationFinished={sort.onCloseAnimationFinished}
          isCompanyConsultants={opened?.isCompanyConsultants}
          sortBy={sortBy}
          setSortBy={setSortBy}
        />
      ) : null}
      <InsuranceConsultantsModal
        insuranceConsultantsModal={insurance}
        sortBy={sortBy}
        setSortBy={setSortBy}
      />
      <HalvioPlusConsultantsFilterModal
        halvioPlusConsultantsModal={plus}
        isHalvioPlusConsultants={isHalvioPlusConsultants}
        setIsHalvioPlusConsultants={setIsHalvioPlusConsultants}
      />
    </>
  );
}

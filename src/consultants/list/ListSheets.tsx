import { SortModal } from '@/consultants/filters/sort/SortModal';
import { HalvioPlusConsultantsFilterModal } from '@/consultants/filters/view-by/HalvioPlusConsultantsFilterModal';
import { InsuranceConsultantsModal } from '@/consultants/filters/view-by/InsuranceConsultantsModal';
import { type SortChoice } from '@/consultants/search';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';

/** The three sheets that a chips row opens. */
export function useListSheets() {
  const sort = useModalState();
  const insurance = useModalState();
  const plus = useModalState();
  const openers = {
    handlePresentModalPress: sort.onShow,
    showInsuranceConsultantsModal: insurance.onShow,
    showHalvioPlusConsultantsModal: plus.onShow,
  };
  return { sort, insurance, plus, openers };
}

interface ListSheetsProps {
  sheets: ReturnType<typeof useListSheets>;
  sortBy: SortChoice;
  setSortBy: (next: SortChoice | ((sortBy: SortChoice) => SortChoice)) => void;
  isHalvioPlusConsultants: boolean;
  setIsHalvioPlusConsultants: (isHalvioPlusConsultants: boolean) => void;
}

/** Each sheet lives while it shows, so that it opens with the list's state. */
export function ListSheets({ sheets, sortBy, setSortBy, ...plus }: ListSheetsProps) {
  const { sort, insurance } = sheets;
  return (
    <>
      {sort.visible ? (
        <SheetWindow onRequestClose={sort.onClose}>
          <SortModal
            show={sort.show}
            setShow={sort.onClose}
            onCloseAnimationFinished={sort.onCloseAnimationFinished}
            isDoctors={false}
            sortBy={sortBy}
            setSortBy={setSortBy}
          />
        </SheetWindow>
      ) : null}
      <InsuranceConsultantsModal
        insuranceConsultantsModal={insurance}
        sortBy={sortBy}
        setSortBy={setSortBy}
      />
      <HalvioPlusConsultantsFilterModal
        halvioPlusConsultantsModal={sheets.plus}
        isHalvioPlusConsultants={plus.isHalvioPlusConsultants}
        setIsHalvioPlusConsultants={plus.setIsHalvioPlusConsultants}
      />
    </>
  );
}

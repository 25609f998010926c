/*
 * Splits a chips row from its sheets, so that a screen can render the two in different places. The
 * screen calls `useListSheets` once, gives `openers` to the row and the whole result to
 * `ListSheets` as `sheets`. Both must get the result of the same call, since a second call would
 * make states that the other side doesn't see.
 */
import { type SortChoice } from '@/server/consultants';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { SortModal } from './SortModal';
import { HalvioPlusConsultantsFilterModal, InsuranceConsultantsModal } from './ViewByModal';

/** The three sheets that a chips row opens. */
export function useListSheets() {
  const sort = useModalState();
  const insurance = useModalState();
  const plus = useModalState();
  // The keys are the prop names that `FiltersList` takes, so the object can be spread into it.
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
  /**
   * The sort sheet passes a finished order here, the insurance sheet an updater.
   */
  setSortBy: (next: SortChoice | ((sortBy: SortChoice) => SortChoice)) => void;
  isHalvioPlusConsultants: boolean;
  setIsHalvioPlusConsultants: (isHalvioPlusConsultants: boolean) => void;
  isCompanyConsultants?: boolean;
}

/** Each sheet lives while it shows, so that it opens with the list's state. */
export function ListSheets(props: ListSheetsProps) {
  const { sheets, sortBy, setSortBy, isCompanyConsultants } = props;
  const { sort, insurance, plus } = sheets;
  // Mounting follows `visible`, while `show` goes into the sort sheet. The other two sheets get
  // their whole state and look at it themselves.
  return (
    <>
      {sort.visible ? (
        <SheetWindow onRequestClose={sort.onClose}>
          <SortModal
            show={sort.show}
            setShow={sort.onClose}
            onCloseAnimationFinished={sort.onCloseAnimationFinished}
            isDoctors={false}
            isCompanyConsultants={isCompanyConsultants}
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
        halvioPlusConsultantsModal={plus}
        isHalvioPlusConsultants={props.isHalvioPlusConsultants}
        setIsHalvioPlusConsultants={props.setIsHalvioPlusConsultants}
      />
    </>
  );
}

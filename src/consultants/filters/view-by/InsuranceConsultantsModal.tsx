/*
 * Offers the shared two-option sheet for insurance and stores the answer inside the list's sort
 * choice. The policies and the adult flag are asked for in an inner component that exists only
 * while the modal is visible, so a closed sheet runs neither hook.
 */
import { type SortChoice, useInsuranceList, useIsAdult } from '@/consultants/search';
import { strings } from '@/foundation/strings';
import { type useModalState } from '@/ui-kit/sheets/use-modal-state';
import { ViewByModal } from './ViewByModal';

export interface InsuranceConsultantsModalProps {
  insuranceConsultantsModal: ReturnType<typeof useModalState>;
  sortBy: SortChoice;
  setSortBy: (change: (sortBy: SortChoice) => SortChoice) => void;
}

/** Limits a list to the consultants whom the patient's insurance pays for. */
export function InsuranceConsultantsModal(props: InsuranceConsultantsModalProps) {
  return props.insuranceConsultantsModal.visible ? <OpenModal {...props} /> : null;
}

/** The policies are read anew whenever the sheet opens. */
function OpenModal({ insuranceConsultantsModal, sortBy, setSortBy }: InsuranceConsultantsModalProps) {
  const { data: policies = [] } = useInsuranceList();
  const adult = useIsAdult();
  // Works on the latest choice and replaces one field, so the price and other orders survive.
  // Limiting stores an object with the first policy's id and the adult flag; showing all stores
  // false, which Boolean below turns into an unlimited list, as it does a missing value.
  const choose = (isLimited: boolean) =>
    setSortBy((before) => ({
      ...before,
      insuranceConsultants: isLimited && { cchi: policies[0]?._id, adult },
    }));
  return (
    <ViewByModal
      modal={insuranceConsultantsModal}
      title={strings.insurance}
      only={strings.viewInsuranceConsultants}
      isLimited={Boolean(sortBy.insuranceConsultants)}
      setIsLimited={choose}
    />
  );
}

import { strings } from '@/foundation/strings';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { FamilyMembersList } from './FamilyMembersList';

/** The family members over a screen that the patient shouldn't have to leave. */
export const FamilyMembersModal = ({ state }: { state: SheetState }) => (
  <Sheet isTall state={state} title={strings.FamilyMembers}>
    <FamilyMembersList />
  </Sheet>
);

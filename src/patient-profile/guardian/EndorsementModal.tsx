import { useState } from 'react';
import { usePaymentContext } from '@/foundation/contexts';
import { type GuardianRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useServerMutation } from '@/server/query';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { AddDuardiantContaxt } from './AddDuardiantContaxt';
import { AddGuardianContent } from './AddGuardianContent';
import { saveGuardian } from './save-guardian';
import { useSaveProblem } from '../use-save-problem';

interface EndorsementModalProps {
  show: boolean;
  onClose: () => void;
  /** Receives how far the sheet is open, for the page behind it. */
  translateY?: ReportHolder;
}

/** Asks for the guardian of whom the session is for. */
export function EndorsementModal({ show, onClose, translateY }: EndorsementModalProps) {
  const { familyMember } = usePaymentContext();
  const state = useShownSheet(show, onClose);
  // Whoever closes the sheet while the guardian is being saved hears of a failure all the same.
  const problem = useSaveProblem();
  const save = useServerMutation({
    mutationFn: (guardian: GuardianRecord) => saveGuardian(guardian, familyMember),
  });
  const next = (guardian: GuardianRecord) =>
    save.mutate(guardian, {
      onSuccess: onClose,
      onError: problem.tell,
    });
  return (
    <>
      {state.visible ? <Content {...{ state, translateY, next }} isLoading={save.isLoading} /> : null}
      {problem.window}
    </>
  );
}

interface ContentProps {
  state: SheetState;
  translateY?: ReportHolder;
  isLoading: boolean;
  next: (guardian: GuardianRecord) => void;
}

function Content({ state, translateY, isLoading, next }: ContentProps) {
  const [page, setPage] = useState(0);
  const [pending, setPending] = useState<Pick<GuardianRecord, 'name' | 'relationship' | 'customRelation'>>();
  return (
    <Sheet
      isTall
      state={state}
      title={strings.personalAcknowledgment}
      onBack={page ? () => setPage(0) : state.onClose}
      animatedValue={translateY}
    >
      <PageRow index={page}>
        <Page isActive={page === 0}>
          <AddGuardianContent
            barIndex={1.5}
            next={({ Name, Relation, CustomeRelation }) => {
              setPending({
                name: Name,
                ...(Relation ? { relationship: Relation } : { customRelation: CustomeRelation }),
              });
              setPage(1);
            }}
          />
        </Page>
        <Page isActive={page === 1}>
          <AddDuardiantContaxt
            isActive={page === 1}
            barIndex={3}
            isLoading={isLoading}
            next={(guardianMobile, countryCode) =>
              pending && next({ ...pending, guardianMobile, countryCode })
            }
          />
        </Page>
      </PageRow>
    </Sheet>
  );
}

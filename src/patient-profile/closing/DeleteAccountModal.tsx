import { useState } from 'react';
import { strings } from '@/foundation/strings';
import { useMyAppointments, useMyAppointmentsCount } from '@/server/appointments';
import { useWallet } from '@/server/wallet';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { DeleteAccountModalFreePending } from './DeleteAccountModalFreePending';
import { DeleteAccountModalHasPending } from './DeleteAccountModalHasPending';
import { type HandleLogOut } from './types';
import { useDeletion } from './use-deletion';

interface DeleteAccountModalProps {
  show: boolean;
  toggleShow: () => void;
  handleLogOut: HandleLogOut;
}

/** Leads to the end of an account: what would be lost, then why the patient leaves. */
export function DeleteAccountModal({ show, toggleShow, handleLogOut }: DeleteAccountModalProps) {
  const deletion = useDeletion(() => handleLogOut({ deleteAction: true }));
  return (
    <>
      <Sheet
        isTall
        state={useShownSheet(show, toggleShow)}
        title={strings.deactivate}
        isBusy={deletion.isRunning}
      >
        <Pages {...{ toggleShow, handleLogOut }} onDelete={deletion.run} isDeleting={deletion.isRunning} />
      </Sheet>
      {deletion.problem}
    </>
  );
}

interface PagesProps extends Pick<DeleteAccountModalProps, 'toggleShow' | 'handleLogOut'> {
  onDelete: ReturnType<typeof useDeletion>['run'];
  isDeleting: boolean;
}

function Pages({ toggleShow, handleLogOut, onDelete, isDeleting }: PagesProps) {
  const wallet = useWallet();
  const appointments = useMyAppointments({ open: true });
  const count = useMyAppointmentsCount();
  const isLossLoading = wallet.isFetching || appointments.isFetching;
  const isUnknown =
    !isLossLoading && [wallet, appointments].some(({ data, isError }) => isError || data === undefined);

  const [isWaiting, setIsWaiting] = useState(false);
  const [finishHavePendingLoading, setFinishHavePendingLoading] = useState(false);
  if (isWaiting && (!count.isLoading || count.isPaused)) {
    setIsWaiting(false);
    setFinishHavePendingLoading(true);
  }
  return (
    <PageRow index={finishHavePendingLoading ? 1 : 0}>
      <Page isActive={!finishHavePendingLoading}>
        <DeleteAccountModalFreePending
          {...{ toggleShow, handleLogOut }}
          isWaiting={isLossLoading || isWaiting}
          loss={{ appointments: appointments.totalCount, balance: wallet.data, isUnknown }}
          onContinue={() => setIsWaiting(true)}
        />
      </Page>
      <Page takesFocus isActive={finishHavePendingLoading}>
        <DeleteAccountModalHasPending
          {...{ toggleShow, onDelete, isDeleting }}
          myAppointmentsCount={count.data}
        />
      </Page>
    </PageRow>
  );
}

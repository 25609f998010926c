import { use, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { patientProfileEvents } from '@/foundation/analytics/events/patient-profile';
import { useUserId } from '@/foundation/here';
import { across, down, TOUCH } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useMyAppointments, useMyAppointmentsCount } from '@/server/appointments';
import { statusOf, writeErrorText } from '@/server/failures';
import { type AccountDeletion, useDeleteAccount } from '@/server/patient';
import { useWallet } from '@/server/wallet';
import { CheckBox } from '@/ui-kit/inputs/CheckBox';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { MoreContext } from '@/ui-kit/rows/more-context';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { ButtonPair } from '@/ui-kit/button/ButtonPair';
import { DeleteAccountModalHasPending } from './DeleteAccountModalHasPending';
import { type HandleLogOut, UnsentNote } from './LogoutSection';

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
        state={{ show, onClose: toggleShow }}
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

interface WarningProps {
  toggleShow: () => void;
  handleLogOut: HandleLogOut;
  loss: Parameters<typeof strings.youWillLose>[0];
  /** It isn't known yet what would be lost, so the button waits. */
  isWaiting: boolean;
  onContinue: () => void;
}

/** What is lost with an account, and the way to keep it. */
function DeleteAccountModalFreePending(props: WarningProps) {
  const { toggleShow, handleLogOut, loss, isWaiting, onContinue } = props;
  const [isChecked, setIsChecked] = useState(false);
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <AppText accessibilityRole="header" look="headline">
          {strings.wishWellbeingWhereEver}
        </AppText>
        <AppText look="body" strong>
          {strings.forYourInfo}
        </AppText>
        {strings.accountStays.map((text) => (
          <AppText key={text} look="text" style={styles.faded}>
            {text}
          </AppText>
        ))}
        <AppText aria-live="polite" look="text" strong>
          {strings.youWillLose(loss)}
        </AppText>
        <UnsentNote look="text" />
      </ScrollView>
      <View style={styles.foot}>
        <Touchable
          accessibilityRole="checkbox"
          aria-checked={isChecked}
          aria-label={strings.IamSure}
          onPress={() => setIsChecked(!isChecked)}
        >
          <Row alignItems="center" style={styles.check}>
            <CheckBox isChecked={isChecked} size={20} />
            <AppText look="text" style={styles.label}>
              {strings.IamSure}
            </AppText>
          </Row>
        </Touchable>
        <ButtonPair
          first={{
            btnText: strings.logOut2,
            onPress: () => {
              toggleShow();
              handleLogOut({ deleteAction: false });
            },
          }}
          second={{
            kind: 'destructive',
            btnText: strings.remove,
            enabled: isChecked,
            isLoading: isChecked && isWaiting,
            onPress: onContinue,
          }}
        />
      </View>
    </>
  );
}

/** By its status: a refusal with words of its own has another class. */
const isGone = (failure: unknown) => [401, 404].includes(statusOf(failure) ?? 0);

/** Deletes the account, and draws what went wrong. */
function useDeletion(onDeleted: () => void) {
  const userId = useUserId();
  const request = useDeleteAccount();
  const problem = useSheet<string>();
  /** An earlier attempt may have deleted the account, although its reply got lost. */
  const mayBeDone = useRef(false);

  const finish = () => {
    report(patientProfileEvents.accountDeleted);
    onDeleted();
  };
  const run = (body: AccountDeletion) => {
    if (!userId || request.isLoading) return;
    report(patientProfileEvents.deletionConfirmed, { userId });
    request.mutate(
      { userId, body },
      {
        onSuccess: finish,
        onError: (failure) => {
          // The account is gone already: the attempt before had worked, and only its reply got lost.
          if (mayBeDone.current && isGone(failure)) return finish();
          mayBeDone.current = !isGone(failure);
          report(patientProfileEvents.deletionFailed);
          problem.open(writeErrorText(failure));
        },
      },
    );
  };
  return {
    run,
    isRunning: request.isLoading,
    problem: <ErrorWindow state={problem} />,
  };
}

/** The quiet link to the end of an account. */
export function DeleteAccountSection({ toggleDeleteAccountModal }: { toggleDeleteAccountModal: () => void }) {
  const isStopped = use(MoreContext);
  const open = () => {
    if (isStopped?.() === true) return;
    report(patientProfileEvents.deletionOpened);
    toggleDeleteAccountModal();
  };
  return (
    <Touchable onPress={open} style={styles.link}>
      <AppText look="text" variant="GrayBase" textAlign="center">
        {strings.deactivateAcount}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { padding: across.edge, gap: down.near },
  faded: { opacity: 0.75 },
  foot: { paddingHorizontal: across.edge, paddingVertical: down.edge, gap: down.near },
  check: { minHeight: TOUCH, gap: across.near },
  label: { flex: 1 },
  link: { minHeight: TOUCH, justifyContent: 'center' },
});

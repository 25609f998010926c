import { report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { strings } from '@/foundation/strings';
import { type BirthDate } from '@/sign-in/identity/birth-date';
import { failureText, isTooOften } from '@/sign-in/identity/failure-text';
import { IdentitySheet, type IdentitySheetProps } from '@/sign-in/identity/IdentitySheet';
import { useIdentityForm } from '@/sign-in/identity/use-identity-form';
import { verifyIdApi } from '@/sign-in/identity/verify-id-api';
import { useServerMutation } from '@/server/query';
import { AppErrorModal } from '@/ui-kit/sheets/AppErrorModal';
import { ModalHeader } from '@/ui-kit/sheets/ModalHeader';
import { CitizenForm } from './CitizenForm';
import { ExemptFromVat } from './ExemptFromVat';

const mutateVerifyId = ({ birthDate, idNumber }: { birthDate: BirthDate; idNumber: string }) =>
  verifyIdApi(true, birthDate, idNumber, '');

export function CheckoutIdentity({ onClose, ...sheet }: Omit<IdentitySheetProps, 'header' | 'children'>) {
  const form = useIdentityForm();
  const { mutate, reset, isLoading, isSuccess, isError, error } = useServerMutation({
    mutationFn: mutateVerifyId,
    onSuccess: () => report(signInEvents.identityVerifiedAtCheckout),
  });

  const close = () => {
    onClose();
    if (!isSuccess) form.clear();
  };
  const startAgain = () => {
    reset();
    form.clear();
  };
  return (
    <>
      <IdentitySheet
        {...sheet}
        onClose={close}
        header={<ModalHeader title={strings.verifyId} hidesTitle={isSuccess} onClose={close} />}
      >
        {isSuccess ? (
          <ExemptFromVat onDone={close} />
        ) : (
          <CitizenForm {...form} isSending={isLoading} onSend={() => mutate(form)} />
        )}
      </IdentitySheet>
      <AppErrorModal
        show={isError}
        message={isTooOften(error) ? strings.tryAgain : failureText(error)}
        onClose={startAgain}
      />
    </>
  );
}

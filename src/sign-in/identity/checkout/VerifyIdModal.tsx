import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, type SharedValue } from 'react-native-reanimated';
import { usePaymentContext } from '@/checkout/payment-context';
import { report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { across, down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useServerMutation } from '@/server/query';
import { useIsFieldAlone } from '@/sign-in/pager/use-is-low';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { focusWithin } from '@/ui-kit/pages/focus-within';
import { AppErrorModal } from '@/ui-kit/sheets/AppErrorModal';
import { ModalHeader } from '@/ui-kit/sheets/ModalHeader';
import { useOpenedSheet } from '@/ui-kit/sheets/sheet-state';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { SuccessNews } from '@/ui-kit/states/SuccessNews';
import { Row } from '@/ui-kit/view/Row';
import { type BirthDate } from '../birth-date-parts';
import { BirthDateWheels, ChosenBirthDate } from '../BirthDateWheels';
import { verifyIdNumber } from '../checks';
import { ContinueButton } from '../ContinueButton';
import { EnterIDNumber } from '../EnterIDNumber';
import { IdentitySheet, type IdentitySheetProps } from '../IdentitySheet';
import { type IdentityForm, useIdentityForm } from '../use-identity-form';
import { failureText, isTooOften, verifyIdApi } from '../verify-id-api';

/** What this sheet uses of the payment screen's context. */
type IdentityCheck = {
  showVerifyIdModal: boolean;
  setShowVerifyIdModal: (show: boolean) => void;
};

/** Verifies a citizen's identity on the payment screen, which makes them exempt from VAT. */
export function VerifyIdModal({ translateYModal }: { translateYModal?: SharedValue<number> }) {
  const { showVerifyIdModal, setShowVerifyIdModal } = usePaymentContext() as IdentityCheck;
  const opened = useOpenedSheet({ show: showVerifyIdModal, onClose: () => setShowVerifyIdModal(false) });
  if (!opened) return null;
  const { show, onClose, onCloseAnimationFinished } = opened;
  // Removed when it is closed, together with what was entered.
  return <CheckoutIdentity {...{ show, onClose, onCloseAnimationFinished, translateYModal }} />;
}

const mutateVerifyId = ({ birthDate, idNumber }: { birthDate: BirthDate; idNumber: string }) =>
  verifyIdApi(true, birthDate, idNumber, '');

function CheckoutIdentity({ onClose, ...sheet }: Omit<IdentitySheetProps, 'header' | 'children'>) {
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
    <SheetWindow onRequestClose={close}>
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
    </SheetWindow>
  );
}

interface CitizenFormProps extends IdentityForm {
  isSending: boolean;
  onSend: () => void;
}

function CitizenForm({ isSending, onSend, ...form }: CitizenFormProps) {
  const isComplete = verifyIdNumber('isSaudi', form.idNumber) && form.birthDateChanged;
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <EnterIDNumber {...form} isInCheckout isVerificationMode="isSaudi" />
        <BirthDateWheels {...form} heading={strings.setYourBirthDate} isLocked={isSending} />
        <ChosenBirthDate {...form} />
      </ScrollView>
      {useIsFieldAlone() ? null : (
        <Row reversed style={styles.footer}>
          <ContinueButton
            label={strings.verify2}
            enabled={isComplete}
            isLoading={isSending}
            onPress={onSend}
          />
        </Row>
      )}
    </>
  );
}

function ExemptFromVat({ onDone }: { onDone: () => void }) {
  return (
    <Animated.View entering={FadeIn.delay(150)} style={styles.page}>
      <SuccessNews title={strings.vatRemovedSuccessfully} look="subject" style={styles.news} />
      <View ref={focusWithin} collapsable={false} style={styles.end}>
        <ActionButton btnText={strings.done2} onPress={onDone} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  form: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
  footer: { ...phoneWidth, padding: across.edge },
  page: {
    ...phoneWidth,
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: across.edge,
    gap: down.apart,
  },
  news: { gap: down.apart },
  end: { alignSelf: 'stretch' },
});

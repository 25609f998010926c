import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { strings } from '@/foundation/strings';
import { type BirthDate } from '@/sign-in/identity/birth-date';
import { failureText, isTooOften } from '@/sign-in/identity/failure-text';
import { IdentitySheet, type IdentitySheetProps } from '@/sign-in/identity/IdentitySheet';
import { type IdentityForm, useIdentityForm } from '@/sign-in/identity/use-identity-form';
import { verifyIdApi } from '@/sign-in/identity/verify-id-api';
import { useServerMutation } from '@/server/query';
import { AppErrorModal } from '@/ui-kit/sheets/AppErrorModal';
import { ModalHeader } from '@/ui-kit/sheets/ModalHeader';
import { across, down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { verifyIdNumber } from '@/sign-in/identity/checks';
import { ContinueButton } from '@/sign-in/identity/ContinueButton';
import { BirthDateWheels, ChosenBirthDate } from '@/sign-in/identity/pages/BirthDateWheels';
import { EnterIDNumber } from '@/sign-in/identity/pages/EnterIDNumber';
import { useIsFieldAlone } from '@/sign-in/pager/use-is-low';
import { Row } from '@/ui-kit/view/Row';
import { focusWithin } from '@/ui-kit/pages/focus-within';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppText } from '@/ui-kit/text/AppText';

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
      <SuccessLottie />
      <AppText aria-live="polite" look="subject" textAlign="center">
        {strings.vatRemovedSuccessfully}
      </AppText>
      <View ref={focusWithin} style={styles.end}>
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
  end: { alignSelf: 'stretch' },
});

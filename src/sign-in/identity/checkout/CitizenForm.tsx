import { ScrollView, StyleSheet } from 'react-native';
import { across, down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { verifyIdNumber } from '@/sign-in/identity/checks';
import { ContinueButton } from '@/sign-in/identity/ContinueButton';
import { BirthDateWheels, ChosenBirthDate } from '@/sign-in/identity/pages/BirthDateWheels';
import { EnterIDNumber } from '@/sign-in/identity/pages/EnterIDNumber';
import { type IdentityForm } from '@/sign-in/identity/use-identity-form';
import { useIsFieldAlone } from '@/sign-in/pager/use-is-low';
import { Row } from '@/ui-kit/view/Row';

interface CitizenFormProps extends IdentityForm {
  isSending: boolean;
  onSend: () => void;
}

export function CitizenForm({ isSending, onSend, ...form }: CitizenFormProps) {
  const isComplete = verifyIdNumber('isSaudi', form.idNumber) && form.birthDateChanged;
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <EnterIDNumber {...form} isInCheckout isVerificationMode="isSaudi" />
        <BirthDateWheels {...form} heading={strings.setYourBirthDate} isLocked={isSending} />
        <ChosenBirthDate birthDate={form.birthDate} />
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

const styles = StyleSheet.create({
  form: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
  footer: { ...phoneWidth, padding: across.edge },
});

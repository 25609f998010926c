import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ButtonPair } from '@/ui-kit/button/ButtonPair';
import { WritingField } from '@/ui-kit/inputs/WritingField';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';

interface DeleteMedicalTestModalProps {
  state: SheetState<string>;
  /** Receives the reason, which may be empty. */
  onConfirm: (reason: string) => void;
  isLoading: boolean;
}

/** Asks whether a laboratory order is to be cancelled, and why. */
export const DeleteMedicalTestModal = (props: DeleteMedicalTestModalProps) =>
  // Each time it begins without a reason.
  props.state.visible ? <Question {...props} /> : null;

function Question({ state, onConfirm, isLoading }: DeleteMedicalTestModalProps) {
  const [reason, setReason] = useState('');
  return (
    <Sheet
      state={state}
      title={strings.cancelOrderQuestion}
      isBusy={isLoading}
      action={
        <ButtonPair
          first={{ btnText: strings.confirmCancel, onPress: state.onClose }}
          second={{
            kind: 'destructive',
            btnText: strings.confirmDelete,
            onPress: () => onConfirm(reason),
          }}
        />
      }
    >
      <AppText look="text" style={styles.text}>
        {strings.deleteMedicalTestConfirmationDescription}
      </AppText>
      <WritingField
        autoCapitalize="none"
        label={strings.cancelReason}
        placeholder={strings.deleteMedicalTestPlaceholder}
        value={reason}
        onChangeText={setReason}
        inputStyle={styles.words}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  text: { marginBottom: down.apart },
  words: { maxHeight: height(110) },
});

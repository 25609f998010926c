import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { WritingField } from '@/ui-kit/inputs/WritingField';
import { ConfirmSheet } from '@/ui-kit/sheets/ConfirmSheet';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';

interface DeleteMedicalTestModalProps {
  state: SheetState<string>;
  /** Of `ConfirmSheet`. */
  lock: string;
  /** Receives the reason, which may be empty, and what shows a problem. */
  onConfirm: (reason: string, show: (problem: string) => void) => unknown;
}

/** Asks whether a laboratory order is to be cancelled, and why. */
export function DeleteMedicalTestModal({ state, lock, onConfirm }: DeleteMedicalTestModalProps) {
  const [reason, setReason] = useState('');
  // Each time it begins without a reason.
  if (reason && !state.visible) setReason('');
  return (
    <ConfirmSheet
      state={state}
      title={strings.cancelOrderQuestion}
      cancelText={strings.confirmCancel}
      confirmText={strings.confirmDelete}
      lock={lock}
      onConfirm={(show) => onConfirm(reason, show)}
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
    </ConfirmSheet>
  );
}

const styles = StyleSheet.create({
  text: { marginBottom: down.apart },
  words: { maxHeight: height(110) },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ZiriduOrderRecord } from '@/server/medical';
import { WritingField } from '@/ui-kit/inputs/WritingField';
import { ConfirmSheet } from '@/ui-kit/sheets/ConfirmSheet';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { MoneyHelp } from './MoneyHelp';

interface DeleteMedicalTestModalProps {
  state: SheetState<ZiriduOrderRecord>;
  /** Of `ConfirmSheet`. */
  lock: string;
  /** Receives the reason, which may be empty, and what shows a problem. */
  onConfirm: (reason: string, show: (problem: string) => void) => unknown;
  /** Leads to customer service. */
  onHelp: () => void;
}

/** Asks whether a laboratory order is to be cancelled, and why. */
export function DeleteMedicalTestModal({ state, lock, onConfirm, onHelp }: DeleteMedicalTestModalProps) {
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
      <View style={styles.texts}>
        <AppText look="text">{strings.deleteMedicalTestConfirmationDescription}</AppText>
        {state.value?.isPaid === false ? null : <MoneyHelp onHelp={onHelp} />}
      </View>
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
  texts: { gap: down.near, marginBottom: down.apart },
  words: { maxHeight: height(110) },
});

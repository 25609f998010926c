import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/foundation/constants';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { onBackPress } from '@/platform/back';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { useDialog } from '@/ui-kit/sheets/use-dialog';
import { forgetLink } from './awaited-link';

/** Covers the app while a link waits for a reply, until the patient no longer wants to. */
export function LinkLoading({ onCancel }: { onCancel: () => void }) {
  const layer = useRef<View>(null);
  const cancel = () => {
    forgetLink();
    onCancel();
    return true;
  };
  const goBack = useEffectEvent(cancel);
  useEffect(() => onBackPress(() => goBack()), []);
  useDialog(layer);
  return (
    <View ref={layer} style={[StyleSheet.absoluteFill, styles.layer]}>
      <AppSpinner />
      <ActionButton
        kind="secondary"
        btnText={strings.cancelOpening}
        btnStyle={styles.button}
        onPress={cancel}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    gap: height(24),
    backgroundColor: `${Colors.lightgray}60`,
  },
  button: { paddingHorizontal: width(32) },
});

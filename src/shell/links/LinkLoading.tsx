import { StyleSheet, View } from 'react-native';
import { Colors } from '@/foundation/constants';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { forgetLink } from './awaited-link';

/** Covers the app while a link waits for a reply, until the patient no longer wants to. */
export function LinkLoading({ onCancel }: { onCancel: () => void }) {
  const cancel = () => {
    forgetLink();
    onCancel();
  };
  return (
    <SheetWindow onRequestClose={cancel} name={strings.loadingNow}>
      <View style={[StyleSheet.absoluteFill, styles.layer]}>
        <AppSpinner />
        <ActionButton
          kind="secondary"
          btnText={strings.cancelOpening}
          btnStyle={styles.button}
          onPress={cancel}
        />
      </View>
    </SheetWindow>
  );
}

const styles = StyleSheet.create({
  layer: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: height(24),
    backgroundColor: `${Colors.lightgray}60`,
  },
  button: { paddingHorizontal: width(32) },
});

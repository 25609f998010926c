import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { AppText } from '@/ui-kit/text/AppText';

/** Thanks for a request to add a company or an organization. */
export function AddSuggetionSuccessModal({ state }: { state: SheetState }) {
  return (
    <Sheet
      state={state}
      title={strings.SubmittingThanks}
      hidesTitle
      action={<ActionButton btnText={strings.done} onPress={state.onClose} />}
    >
      <View style={styles.page}>
        <SuccessLottie size={width(144)} />
        <View style={styles.texts}>
          <AppText look="subject" textAlign="center">
            {strings.SubmittingThanks}
          </AppText>
          <AppText look="text" variant="Black02" textAlign="center">
            {strings.SubmittingThanksDescription}
          </AppText>
        </View>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: down.close, paddingBottom: down.edge },
  texts: { gap: down.close, maxWidth: width(320) },
});

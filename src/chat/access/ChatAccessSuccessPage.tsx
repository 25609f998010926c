import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { AppText } from '@/ui-kit/text/AppText';

const TICK = height(166);

export function ChatAccessSuccessPage({ page, onClose }: { page: number; onClose: () => void }) {
  return (
    <View style={styles.page}>
      {/* It draws itself once, which is to be seen. */}
      <View style={styles.tick}>{page === 2 ? <SuccessLottie size={TICK} /> : null}</View>
      <View style={styles.texts}>
        <AppText look="headline" textAlign="center">
          {strings.agreedSuccessfully}
        </AppText>
        <AppText look="note" variant="GrayBase" textAlign="center">
          {strings.agreedSuccessfullyNote}
        </AppText>
      </View>
      <ActionButton btnText={strings.done2} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', paddingHorizontal: across.edge, paddingBottom: down.edge },
  tick: { height: TICK },
  texts: { gap: down.close, marginTop: down.edge, marginBottom: height(64) },
});

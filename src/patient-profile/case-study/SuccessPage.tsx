/*
 * Shows the closing message with an animation and a single button that hands control back through
 * `onClose`. It saves nothing itself, so it should be shown after saving has succeeded.
 */
import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { AppText } from '@/ui-kit/text/AppText';

/** The answers are saved. */
export const SuccessPage = ({ onClose }: { onClose: () => void }) => (
  <View style={styles.page}>
    <View role="status" style={styles.news}>
      <SuccessLottie />
      <AppText accessibilityRole="header" look="headline" textAlign="center">
        {strings.patientQusetiondSuccessfully}
      </AppText>
      <AppText look="text" variant="GrayBase" textAlign="center">
        {strings.patientQusetiondthanks}
      </AppText>
    </View>
    <ActionButton btnText={strings.done2} onPress={onClose} />
  </View>
);

/**
 * Growing to the free height is what lets the content sit in the vertical middle.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', gap: down.far },
  news: { alignItems: 'center', gap: down.close },
});

import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { across, down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { focusWithin } from '@/ui-kit/pages/focus-within';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppText } from '@/ui-kit/text/AppText';

export function ExemptFromVat({ onDone }: { onDone: () => void }) {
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

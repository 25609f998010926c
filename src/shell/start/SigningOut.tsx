import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { FadeIn } from '@/platform/motion';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';

/** In place of everything that shows something of the patient. A sign-out that takes no time leaves it unread. */
export function SigningOut() {
  return (
    <View aria-live="polite" style={styles.cover}>
      <FadeIn duration={900} style={styles.words}>
        <AppSpinner size={40} />
        <AppText look="body" variant="GrayBase" textAlign="center">
          {strings.signingOut}
        </AppText>
      </FadeIn>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFFFFF' },
  words: { gap: down.apart, paddingHorizontal: across.far },
});

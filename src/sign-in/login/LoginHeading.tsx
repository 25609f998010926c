import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';

export function LoginHeading({ isEmailLogin, updateMode }: { isEmailLogin: boolean; updateMode: boolean }) {
  const title = isEmailLogin ? strings.signInByEmail : strings.signInWelcome;
  const codeHint = updateMode ? strings.signInNewNumberHint : strings.signInByPhoneHint;
  return (
    <View style={styles.heading}>
      {updateMode ? null : (
        <AppText accessibilityRole="header" look="headline">
          {title}
        </AppText>
      )}
      <AppText look="text" variant="fontGrey" style={styles.hint}>
        {isEmailLogin ? strings.signInByEmailHint : codeHint}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { gap: down.close, marginBottom: down.apart },
  hint: { lineHeight: height(24) },
});

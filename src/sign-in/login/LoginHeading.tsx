import { StyleSheet, View } from 'react-native';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';

export function LoginHeading({ isEmailLogin, updateMode }: { isEmailLogin: boolean; updateMode: boolean }) {
  const title = isEmailLogin ? strings.signInByEmail : strings.signInWelcome;
  const codeHint = updateMode ? strings.signInNewNumberHint : strings.signInByPhoneHint;
  return (
    <View style={styles.heading}>
      {updateMode ? null : (
        <AppText accessibilityRole="header" size={24} weight="500">
          {title}
        </AppText>
      )}
      <AppText size={15} variant="fontGrey" style={styles.hint}>
        {isEmailLogin ? strings.signInByEmailHint : codeHint}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { gap: height(8), marginBottom: height(24) },
  hint: { lineHeight: height(24) },
});

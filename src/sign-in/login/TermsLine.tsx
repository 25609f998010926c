import { StyleSheet } from 'react-native';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { openLink } from '@/platform/links';
import { SERVER_PATH } from '@/server/client';
import { AppText } from '@/ui-kit/text/AppText';

/** The terms exist in Arabic only. */
const openTerms = () => openLink(`${SERVER_PATH}ar/terms-conditions`);

export function TermsLine() {
  const link = (
    <AppText
      key="terms"
      accessibilityRole="link"
      size={13}
      weight="500"
      variant="BlueBase"
      onPress={() => void openTerms()}
    >
      {strings.signInTermsLink}
    </AppText>
  );
  return (
    <AppText size={13} variant="fontGrey" textAlign="center" style={styles.line}>
      {strings.formatString(strings.signInTerms, { terms: link })}
    </AppText>
  );
}

const styles = StyleSheet.create({ line: { marginBottom: height(16), lineHeight: height(20) } });

import { StyleSheet } from 'react-native';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { isPhoneApp } from '@/platform/device';
import { openLink } from '@/platform/links';
import { SERVER_PATH } from '@/server/client';
import { AppText } from '@/ui-kit/text/AppText';

/** The terms exist in Arabic only. */
const TERMS = `${SERVER_PATH}ar/terms-conditions`;

/** A browser's own link is pressed by Enter, too, and can be opened in whatever way the patient likes. */
const opensTerms: object = isPhoneApp
  ? { onPress: () => void openLink(TERMS) }
  : { href: TERMS, hrefAttrs: { target: 'blank', rel: 'noopener' } };

export function TermsLine() {
  const link = (
    <AppText key="terms" accessibilityRole="link" size={13} weight="500" variant="BlueBase" {...opensTerms}>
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

import { StyleSheet } from 'react-native';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { opensTerms } from '@/shared/terms-link';
import { AppText } from '@/ui-kit/text/AppText';

export function TermsLine() {
  const link = (
    <AppText key="terms" accessibilityRole="link" look="note" strong variant="BlueBase" {...opensTerms}>
      {strings.signInTermsLink}
    </AppText>
  );
  return (
    <AppText look="note" variant="fontGrey" textAlign="center" style={styles.line}>
      {strings.formatString(strings.signInTerms, { terms: link })}
    </AppText>
  );
}

const styles = StyleSheet.create({ line: { marginBottom: down.edge } });

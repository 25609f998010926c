import { StyleSheet } from 'react-native';
import { strings } from '@/foundation/strings';
import { PdfView } from '@/platform/pdf';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppLoading } from '@/ui-kit/states/AppLoading';

/** The certificate comes with the app, so it needs no connection. */
export default function VatPdf() {
  return (
    <AppScreenContainer>
      <AppHeader title={strings.vatCertificate} />
      <PdfView
        document={require('@/assets/vatCertificate.pdf') as number}
        title={strings.vatCertificate}
        waiting={<AppLoading />}
        style={styles.document}
      />
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({ document: { flex: 1 } });

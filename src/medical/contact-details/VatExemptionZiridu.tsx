import { StyleSheet, View } from 'react-native';
import { KSA_CODE, usePatient } from '@/foundation/here';
import { lazySheet } from '@/foundation/lazy';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { verifyIdApi } from '@/sign-in';
import { useOwnIdentity } from '@/shared/own-identity';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { SheetPart } from '@/ui-kit/states/SheetPart';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

const VerifyIdModal = lazySheet(async () => {
  const { VerifyIdModal: Modal } = await import('@/sign-in/identity/VerifyIdModal');
  return { default: Modal };
});

/** Citizens pay no tax on tests. It is for those whose identity number isn't known yet, and goes once it is. */
export function VatExemptionZiridu() {
  const patient = usePatient();
  const identity = useOwnIdentity();
  const check = useSheet();
  const isOffered =
    patient?.countryCode === KSA_CODE && !patient.nationalIdVerified && identity && !identity.nationalId;
  if (!isOffered) return null;
  return (
    <>
      <Row alignItems="center" variant="Blue03" style={styles.card}>
        <View style={styles.texts}>
          <AppText look="text" strong>
            {strings.vatExemption}
          </AppText>
          <AppText look="note">{strings.ownTestsVatMessage}</AppText>
        </View>
        <ActionButton btnText={strings.verify2} onPress={() => check.open()} btnStyle={styles.button} />
      </Row>
      {check.visible ? (
        <SheetPart state={check}>
          <VerifyIdModal
            show={check.show}
            setShow={(show) => (show ? check.open() : check.close())}
            verifyIdNumber={verifyIdApi}
          />
        </SheetPart>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: across.edge, padding: across.edge, borderRadius: corner.box },
  texts: { flex: 1, gap: down.tight },
  button: { height: 40, paddingHorizontal: across.edge },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCallAppointment } from '@/calls/held-call/use-call-appointment';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { requestTreatmentPlan } from '@/server/chat';
import { isUncertain, mapAxiosError, OfflineError } from '@/server/failures';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { SheetMessage } from '@/ui-kit/sheets/SheetMessage';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantRow } from '@/ui-kit/view/VariantRow';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useCallContext } from '../call-context';
import { planIcon } from './icons';

function textOf(failure: unknown) {
  if (mapAxiosError(failure) instanceof OfflineError) return strings.makeSureYourConnected;
  return isUncertain(failure) ? strings.notConfirmed : strings.someThingWentWrong;
}

/** Offers to ask the consultant for a treatment plan. */
export function TreatmentPlanCard() {
  const { showTreatmentPlanCard, setShowTreatmentPlanCard } = useCallContext();
  return showTreatmentPlanCard ? <Card hide={() => setShowTreatmentPlanCard(false)} /> : null;
}

function Card({ hide }: { hide: () => void }) {
  const appointmentId = useCallAppointment()?._id;
  const [isAsking, setIsAsking] = useState(false);
  const success = useSheet();
  const problem = useSheet<string>();

  const ask = async () => {
    if (isAsking || !appointmentId) return;
    setIsAsking(true);
    await requestTreatmentPlan(appointmentId).then(
      () => success.open(),
      (failure) => problem.open(textOf(failure)),
    );
    setIsAsking(false);
  };
  return (
    <View style={styles.place}>
      <VariantRow variant="WhiteBase" borderVariant="Gray03" alignItems="center" style={styles.card}>
        <VariantView variant="Blue03" style={styles.icon}>
          <AppIcon icon={planIcon} />
        </VariantView>
        <View style={styles.texts}>
          <AppText look="text" strong>
            {strings.treatmentPlan}
          </AppText>
          <AppText look="note" variant="GrayBase">
            {strings.requestPlan}
          </AppText>
        </View>
        <Row style={styles.buttons}>
          <ActionButton
            btnText={strings.sendRequest}
            btnStyle={styles.button}
            textBtnStyle={styles.label}
            isLoading={isAsking}
            onPress={() => void ask()}
          />
          <ActionButton
            kind="secondary"
            btnText={strings.hide}
            btnStyle={styles.button}
            textBtnStyle={styles.label}
            onPress={hide}
          />
        </Row>
      </VariantRow>
      <Sheet
        state={{
          ...success,
          onCloseAnimationFinished() {
            success.onCloseAnimationFinished();
            hide();
          },
        }}
        title={strings.requestSuccessfullySent}
        hidesTitle
        action={<ActionButton btnText={strings.done2} onPress={() => success.close()} />}
      >
        <SheetMessage>{strings.requestSuccessfullySent}</SheetMessage>
      </Sheet>
      <ErrorWindow state={problem} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { ...phoneWidth, paddingHorizontal: across.edge, marginBottom: down.edge },
  card: { gap: across.close, padding: across.near, borderWidth: 1, borderRadius: corner.box },
  icon: {
    width: width(40),
    height: width(40),
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1 },
  buttons: { gap: across.close },
  button: { height: TOUCH, paddingHorizontal: across.near },
  label: { fontSize: 13 },
});

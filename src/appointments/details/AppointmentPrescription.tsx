import { StyleSheet } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { type CurrentAppointment, type MedicinePrescription, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { FadeIn } from '@/platform/motion';
import { checkIfUserLessThan18year } from '@/server/session';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppInfoModal } from '@/ui-kit/sheets/AppInfoModal';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { prescreptionIcon, recommendationIcon } from './icons';
import { RenderText } from './RenderText';

/** One that couldn't be read is still there: the appointment itself names it. */
export function prescriptionOf({
  prescription,
  medicinePrescription,
}: Pick<CurrentAppointment, 'prescription' | 'medicinePrescription'>): MedicinePrescription | null {
  if (!prescription || prescription.isLoading) return null;
  if (prescription.isError && medicinePrescription) return { _id: medicinePrescription };
  return prescription.data;
}

interface AppointmentPrescriptionProps {
  appointment: CurrentAppointment;
  /** Opens the way to the document. */
  onOpen: (prescription: MedicinePrescription) => void;
}

/** What the consultant gave the patient to take along: written advice and medicine. */
export function AppointmentPrescription({ appointment, onOpen }: AppointmentPrescriptionProps) {
  const recommendation = appointment.perscription?.perscription;
  const prescription = prescriptionOf(appointment);
  const underAge = useSheet();

  const open = () => {
    const { date_of_birth, nationalId, isYaqeenVerified } = store.getState().auth.user?.user ?? {};
    if (checkIfUserLessThan18year(date_of_birth, nationalId, isYaqeenVerified)) return underAge.open();
    if (prescription) onOpen(prescription);
  };

  if (!recommendation && !prescription) return null;
  return (
    <VariantView borderVariant="Gray03" style={styles.section}>
      {recommendation ? (
        <VariantView variant="Gray02" style={styles.box}>
          <Row alignItems="center" style={styles.title}>
            <AppIcon icon={recommendationIcon} size={20} />
            <AppText look="text" strong accessibilityRole="header">
              {strings.recommendation}
            </AppText>
          </Row>
          <RenderText text={recommendation} />
        </VariantView>
      ) : null}
      {recommendation && prescription ? <VariantView variant="Gray03" style={styles.line} /> : null}
      {prescription ? (
        <FadeIn duration={300}>
          <Row alignItems="center" justifyContent="space-between">
            <Row alignItems="center" style={styles.title}>
              <AppIcon icon={prescreptionIcon} size={20} />
              <AppText look="text" strong>
                {strings.prescription}
              </AppText>
            </Row>
            <ActionButton
              btnText={strings.view}
              onPress={open}
              btnStyle={styles.button}
              textBtnStyle={styles.buttonText}
            />
          </Row>
        </FadeIn>
      ) : null}
      {underAge.visible ? (
        <SheetWindow onRequestClose={underAge.onClose}>
          <AppInfoModal {...underAge} message={strings.isLessThan18ForPrescreption} />
        </SheetWindow>
      ) : null}
    </VariantView>
  );
}

const styles = StyleSheet.create({
  section: { borderTopWidth: 1, paddingTop: down.edge, gap: down.edge },
  box: { padding: across.edge, borderRadius: corner.box, gap: down.close },
  title: { gap: across.close },
  line: { height: 1 },
  button: { height: 36, paddingHorizontal: across.edge },
  buttonText: { fontSize: 13 },
});

import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { vibrate } from '@/foundation/constants';
import { across, corner, down, tall } from '@/foundation/look';
import { useIsBigScreen, width } from '@/foundation/sizing';
import { type CurrentAppointment, type MedicinePrescription, useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppointmentMedicalTestHOC } from '@/medical/laboratory/orders';
import { FadeIn } from '@/platform/motion';
import { useIsUnder18 } from '@/shared/own-identity';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { CopyButton } from '@/ui-kit/rows/CopyButton';
import { InfoWindow } from '@/ui-kit/sheets/InfoWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { statusLook } from '../card/status-look';
import { addToCalendarIcon, prescreptionIcon, recommendationIcon, rescheduleIcon } from './icons';
import { familyCell, getList, type InfoCell } from './info-cells';
import { RenderText } from './RenderText';

interface AppointmentDetailsInfoProps {
  appointment: CurrentAppointment;
  onOpenPrescription: (prescription: MedicinePrescription) => void;
  /** Receives how far the sheet with a laboratory's result is open. */
  translateYModal: SharedValue<number>;
}

/** All that is known of a session, and what came of it. */
export function AppointmentDetailsInfo(props: AppointmentDetailsInfoProps) {
  const { appointment, onOpenPrescription, translateYModal } = props;
  const { isBigScreen, screenWidth } = useIsBigScreen();
  const family = useAppSelector((state) => state.myFamilyMembers.data);
  const cellWidth = Math.floor(isBigScreen ? (screenWidth - width(64)) / 3 : (screenWidth - width(48)) / 2);
  const cells = [...getList(appointment), familyCell(appointment, family)];
  return (
    <View {...hiddenFromRecordings} style={styles.block}>
      <AppText look="body" strong accessibilityRole="header">
        {strings.appointmentDetails}
      </AppText>
      <Row style={styles.cells}>
        {cells.map((cell) =>
          cell?.subtitle && !cell.hide ? (
            <View key={cell.title} style={{ width: cellWidth }}>
              <Cell cell={cell} appointment={appointment} />
            </View>
          ) : null,
        )}
      </Row>
      <AppointmentPrescription appointment={appointment} onOpen={onOpenPrescription} />
      <AppointmentMedicalTestHOC appointmentId={appointment._id} translateYModal={translateYModal} />
    </View>
  );
}

function Cell({ cell, appointment }: { cell: InfoCell; appointment: CurrentAppointment }) {
  const { icon, title, subtitle } = cell;
  return (
    <View style={styles.cell}>
      <Row alignItems="center" style={styles.label}>
        <AppIcon icon={icon} size={20} />
        <AppText look="note" variant="GrayBase" style={styles.shrinking}>
          {title}
        </AppText>
      </Row>
      <Row alignItems="center" style={styles.value}>
        {cell.showStatus ? (
          <Status appointment={appointment} />
        ) : (
          <AppText look="text" strong style={styles.shrinking}>
            {subtitle}
          </AppText>
        )}
        {cell.showCopyIcon ? <CopyButton text={subtitle} size={20} onCopy={vibrate} /> : null}
      </Row>
    </View>
  );
}

/** The same word and colours as on the card of the session. */
function Status({ appointment }: { appointment: CurrentAppointment }) {
  const colors = useColors();
  const { status, isFollowUp } = appointment;
  const { text, background, color = 'BlackBase' } = statusLook({ status, isFollowUp, appointment });
  return (
    <View style={[styles.pill, { backgroundColor: colors[background ?? 'Gray02'] }]}>
      <AppText look="note" strong variant={color}>
        {text}
      </AppText>
    </View>
  );
}

/** A prescription that couldn't be read still shows, because the appointment itself names it. */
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
  const isUnder18 = useIsUnder18();
  const underAge = useSheet();

  if (!recommendation && !prescription) return null;
  return (
    <VariantView borderVariant="Gray03" style={styles.section}>
      {recommendation ? (
        <VariantView variant="Gray02" style={styles.box}>
          <Row alignItems="center" style={styles.heading}>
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
            <Row alignItems="center" style={styles.heading}>
              <AppIcon icon={prescreptionIcon} size={20} />
              <AppText look="text" strong>
                {strings.prescription}
              </AppText>
            </Row>
            <ActionButton
              btnText={strings.view}
              isLoading={isUnder18 === undefined}
              onPress={() => (isUnder18 ? underAge.open() : onOpen(prescription))}
              btnStyle={styles.view}
              textBtnStyle={styles.viewText}
            />
          </Row>
        </FadeIn>
      ) : null}
      <InfoWindow state={underAge} message={strings.isLessThan18ForPrescreption} />
    </VariantView>
  );
}

interface AppointmentDetailsAddToCalendarProps {
  appointment: CurrentAppointment;
  /** The session has not begun. */
  showAddToCalender: boolean;
  addToCalendar: () => void;
  /** Opens the free times of the consultant. */
  onReschedule: () => void;
}

/** Only a time that was booked and paid for can be changed for another one. */
export const mayBeMoved = ({
  type,
  status,
  appointment_status,
  consultant,
  isVelmorAppointment,
}: CurrentAppointment) =>
  type === 'scheduled' &&
  status === 'pending' &&
  appointment_status !== 'un-paid' &&
  Boolean(consultant?._id) &&
  !isVelmorAppointment;

/** What a patient can do about the time of a session that is still to come. */
export function AppointmentDetailsAddToCalendar(props: AppointmentDetailsAddToCalendarProps) {
  const { appointment, showAddToCalender, addToCalendar, onReschedule } = props;
  // A reassurance session has no hour: the consultant answers throughout the day.
  if (!showAddToCalender || appointment.status !== 'pending' || appointment.isVelmorAppointment) return null;
  return (
    <View style={styles.actions}>
      <Action
        icon={addToCalendarIcon}
        title={strings.addToCalendar}
        subtitle={strings.addToCalendarHint}
        onPress={addToCalendar}
      />
      {mayBeMoved(appointment) ? (
        <Action
          icon={rescheduleIcon}
          title={strings.reschedule}
          subtitle={strings.rescheduleHint}
          onPress={onReschedule}
        />
      ) : null}
    </View>
  );
}

interface ActionProps {
  icon: string;
  title: string;
  subtitle: string;
  onPress: () => void;
}

const Action = ({ icon, title, subtitle, onPress }: ActionProps) => (
  <Touchable activeOpacity={0.7} aria-label={title} onPress={onPress}>
    <Row alignItems="center" style={styles.action}>
      <VariantView variant="Gray02" style={styles.disc}>
        <AppIcon icon={icon} size={20} />
      </VariantView>
      <View style={styles.texts}>
        <AppText look="text" strong>
          {title}
        </AppText>
        <AppText look="note" variant="GrayBase">
          {subtitle}
        </AppText>
      </View>
    </Row>
  </Touchable>
);

const styles = StyleSheet.create({
  block: { paddingHorizontal: across.edge, gap: down.edge },
  cells: { flexWrap: 'wrap', columnGap: across.edge, rowGap: down.edge },
  cell: { gap: down.tight },
  label: { gap: across.tight },
  value: { gap: across.close, minHeight: 28 },
  shrinking: { flexShrink: 1 },
  pill: { borderRadius: corner.round, paddingHorizontal: across.near, paddingVertical: 3 },
  section: { borderTopWidth: 1, paddingTop: down.edge, gap: down.edge },
  box: { padding: across.edge, borderRadius: corner.box, gap: down.close },
  heading: { gap: across.close },
  line: { height: 1 },
  view: { height: 36, paddingHorizontal: across.edge },
  viewText: { fontSize: 13 },
  actions: { paddingHorizontal: across.edge, gap: down.close },
  action: { gap: across.near, minHeight: tall.row },
  disc: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
});

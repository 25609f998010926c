import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { vibrate } from '@/foundation/constants';
import { across, corner, down } from '@/foundation/look';
import { useIsBigScreen, width } from '@/foundation/sizing';
import { type CurrentAppointment, type MedicinePrescription, useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppointmentMedicalTestHOC } from '@/medical/documents';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { CopyButton } from '@/ui-kit/rows/CopyButton';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { statusLook } from '../card/status-look';
import { AppointmentPrescription } from './AppointmentPrescription';
import { familyCell, getList, type InfoCell } from './info-cells';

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

const styles = StyleSheet.create({
  block: { paddingHorizontal: across.edge, gap: down.edge },
  cells: { flexWrap: 'wrap', columnGap: across.edge, rowGap: down.edge },
  cell: { gap: down.tight },
  label: { gap: across.tight },
  value: { gap: across.close, minHeight: 28 },
  shrinking: { flexShrink: 1 },
  pill: { borderRadius: corner.round, paddingHorizontal: across.near, paddingVertical: 3 },
});

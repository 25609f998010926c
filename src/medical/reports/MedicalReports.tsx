import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down, TOUCH } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { AppointmentDetailsVerifyId, type SheetDocument } from '@/medical/documents';
import { type MedicalReportRequestRecord, useMedicalReports } from '@/server/medical';
import { CollectionScreen } from '@/ui-kit/collapsing/CollectionScreen';
import { medicalReportSVG } from '@/ui-kit/icons/files';
import { EmptyFilesIcon } from '@/ui-kit/icons/pictures';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { PlaceholderCards } from '@/ui-kit/lists/PlaceholderCards';
import { ReloadProblem } from '@/ui-kit/lists/ReloadProblem';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { StatusPill } from '@/ui-kit/states/StatusPill';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { SessionCard, SessionCardPlaceholder } from '../SessionCard';

/** The reports that the patient has asked for in the chats of their sessions. */
export default function MedicalReports() {
  const reports = useMedicalReports();
  const document = useSheet<SheetDocument>();
  const translateYModal = useSharedValue(0);
  const renderItem = ({ item }: { item: MedicalReportRequestRecord }) => (
    <MedicalReportCard item={item} onDownloadPress={(medicalReport) => document.open({ medicalReport })} />
  );
  return (
    <View {...hiddenFromRecordings} style={styles.screen}>
      <RecedingPage behind={translateYModal}>
        <CollectionScreen title={strings.medical_report} pages={reports}>
          {(frame) => (
            <PagedList
              {...frame}
              pages={reports}
              renderItem={renderItem}
              placeholder={
                <PlaceholderCards count={4}>
                  <SessionCardPlaceholder />
                </PlaceholderCards>
              }
              empty={
                <ListNote
                  icon={EmptyFilesIcon}
                  title={strings.medicalReportEmptyListTitle}
                  hint={strings.medicalReportEmptyListHint}
                />
              }
              inColumns
              hideIndicator
              onEndReachedThreshold={0.2}
              lineStyle={styles.line}
              contentContainerStyle={styles.list}
            />
          )}
        </CollectionScreen>
      </RecedingPage>
      <ReloadProblem pages={reports} />
      <AppointmentDetailsVerifyId state={document} animatedValue={translateYModal} />
    </View>
  );
}

interface MedicalReportCardProps {
  item: MedicalReportRequestRecord;
  onDownloadPress: (response: string) => void;
}

function MedicalReportCard({ item, onDownloadPress }: MedicalReportCardProps) {
  const { appointment, status, response } = item;
  const look = statusLooks[status] ?? statusLooks.pending;
  const card = (
    <SessionCard icon={medicalReportSVG} session={appointment}>
      <Row alignItems="center" justifyContent="space-between" style={styles.foot}>
        <StatusPill look={look}>{strings.reportStatus[status] ?? strings.reportStatus.pending}</StatusPill>
        {response ? (
          <AppText look="note" strong variant="BlueBase">
            {strings.openReport}
          </AppText>
        ) : null}
      </Row>
    </SessionCard>
  );
  if (!response) return card;
  return (
    <Touchable activeOpacity={0.7} onPress={() => onDownloadPress(response)} style={styles.card}>
      {card}
    </Touchable>
  );
}

const statusLooks: Record<MedicalReportRequestRecord['status'], { ground: ColorName; text: ColorName }> = {
  pending: { ground: 'medicalRecord_pending_color', text: 'Black02' },
  accepted: { ground: 'medicalRecord_accepted_color', text: 'medicalRecord_text_accepted_color' },
  rejected: { ground: 'medicalRecord_rejected_color', text: 'medicalRecord_text_rejected_color' },
  'in-progress': { ground: 'medicalRecord_in-progress_color', text: 'Black02' },
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { paddingHorizontal: across.edge },
  line: { marginBottom: down.near },
  card: { flexGrow: 1 },
  foot: { minHeight: TOUCH - down.near },
});

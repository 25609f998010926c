import { StyleSheet } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { across, down, TOUCH } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { useAppointmentMedicalTest, type ZiriduOrderRecord } from '@/server/medical';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { medicalTestDownloadIcon, medicalTestIcon } from '@/ui-kit/icons/medical';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { MedicalTestModal } from './MedicalTestModal';
import { openResult, orderTitle } from './open-result';

interface AppointmentMedicalTestHOCProps {
  appointmentId: string;
  /** Receives how far the sheet with the result is open. */
  translateYModal: SharedValue<number>;
}

/** The results of the laboratory orders that were made in a session, as long as the laboratory is offered. */
export function AppointmentMedicalTestHOC(props: AppointmentMedicalTestHOCProps) {
  const { data: settings } = useAppSettings();
  return settings?.enableZiridu ? <Orders {...props} /> : null;
}

function Orders({ appointmentId, translateYModal }: AppointmentMedicalTestHOCProps) {
  const { data, isLoading } = useAppointmentMedicalTest({ appointmentId });
  const result = useSheet<ZiriduOrderRecord>();
  return (
    <>
      <AppointmentMedicalTest
        loading={isLoading}
        ziriduOrders={data ?? []}
        onSelectOrder={(order) => openResult(order, result.open)}
      />
      <MedicalTestModal state={result} animatedValue={translateYModal} />
    </>
  );
}

interface AppointmentMedicalTestProps {
  loading: boolean;
  ziriduOrders: ZiriduOrderRecord[];
  onSelectOrder: (order: ZiriduOrderRecord) => void;
}

/** The laboratory orders of a session whose results are there, and the way to all others. */
export function AppointmentMedicalTest(props: AppointmentMedicalTestProps) {
  const { loading, ziriduOrders, onSelectOrder } = props;
  const navigation = useRootNavigation();
  return (
    <VariantView borderVariant="Gray03" style={styles.block}>
      <Row alignItems="center" style={styles.title}>
        <AppIcon icon={medicalTestIcon} size={20} />
        <AppText look="text" strong accessibilityRole="header">
          {strings.medicalTests}
        </AppText>
      </Row>
      {loading ? (
        <AppSpinner size={24} />
      ) : (
        ziriduOrders.map((order) => (
          <Row key={order._id} alignItems="center" justifyContent="space-between" style={styles.order}>
            <AppText look="text" style={styles.name}>
              {orderTitle(order)}
            </AppText>
            <Touchable
              activeOpacity={0.7}
              aria-label={`${strings.dwonloadPDF}, ${orderTitle(order)}`}
              onPress={() => onSelectOrder(order)}
            >
              <Row alignItems="center" style={styles.download}>
                <AppText look="note" strong variant="medicalTestsDownloadPdf">
                  {strings.dwonloadPDF}
                </AppText>
                <AppIcon icon={medicalTestDownloadIcon} size={20} />
              </Row>
            </Touchable>
          </Row>
        ))
      )}
      <Row>
        <Touchable activeOpacity={0.7} onPress={() => navigation.navigate('MedicalTests')} style={styles.all}>
          <AppText look="note" strong variant="BlueBase">
            {strings.seeAll2}
          </AppText>
        </Touchable>
      </Row>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  block: { borderTopWidth: 1, paddingTop: down.edge, gap: down.tight },
  title: { gap: across.close },
  order: { gap: across.near, minHeight: TOUCH },
  name: { flexShrink: 1 },
  download: { gap: across.tight, minHeight: TOUCH },
  all: { minHeight: TOUCH, justifyContent: 'center' },
});

import { type SharedValue } from 'react-native-reanimated';
import { AppointmentMedicalTest } from '@/appointments/details';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { isIos } from '@/platform/device';
import { useAppSettings } from '@/server/account';
import { useAppointmentMedicalTest, type ZiriduOrderRecord } from '@/server/medical';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { MedicalTestModal } from './MedicalTestModal';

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
  const navigation = useRootNavigation();
  const { data, isLoading } = useAppointmentMedicalTest({ appointmentId });
  const result = useSheet<ZiriduOrderRecord>();
  const open = (order: ZiriduOrderRecord) => {
    // iPhones show single results in the sheet, where they can be saved.
    if (isIos || !order.fullTestResultUrl) return result.open(order);
    navigation.navigate('ZiriduTestScreen', { ziriduOrder: order });
  };
  return (
    <>
      <AppointmentMedicalTest loading={isLoading} ziriduOrders={data ?? []} onSelectOrder={open} />
      <MedicalTestModal state={result} animatedValue={translateYModal} />
    </>
  );
}

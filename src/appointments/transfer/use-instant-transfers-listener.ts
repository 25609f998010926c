import { useIsFocused, useRoute } from '@react-navigation/native';
import { useUserId } from '@/foundation/here';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { type AppointmentRecord } from '@/foundation/store';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { asRecord, asText } from '@/server/app-types';
import { refreshAppointments } from '@/server/appointments';
import { useFirebaseListener } from '@/server/realtime';

/** Leaves the screen of an instant session once another consultant has it. */
export function useInstantTransfersListener(appointmentId?: string, type?: AppointmentRecord['type']) {
  const userId = useUserId();
  const navigation = useRootNavigation();
  const isFocused = useIsFocused();
  const consultantId = asText(asRecord(useRoute().params).consultantId);
  const isInstant = type === 'instant';
  useFirebaseListener(() => {
    if (!isFocused || !isInstant || !consultantId || !isKey(userId) || !isKey(appointmentId))
      return undefined;
    return onValue(`instant-transfers/${userId}/${appointmentId}`, (node) => {
      const consultant = asText(asRecord(node).consultant);
      if (!consultant || consultant === consultantId) return;
      refreshAppointments();
      navigation.popTo('home-bottom-tabs', { screen: TabsLabel.APPOINTMENTS });
    });
  }, [isFocused, isInstant, consultantId, userId, appointmentId]);
}

import { useState } from 'react';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import { readVelmorAppointment, type VelmorAppointmentNode } from '@/server/chat';
import { useFirebaseListener } from '@/server/realtime';

/** When a reassurance session and its calls end. An entry that the servers take away is still what was last known. */
export function useVelmorAppointment(appointmentId: string | undefined) {
  const userId = useUserId();
  const [velmorAppointment, setVelmorAppointment] = useState<VelmorAppointmentNode | null>(null);
  useFirebaseListener(() => {
    if (!isKey(userId) || !isKey(appointmentId)) return undefined;
    return onValue(`velmor-appointments/${userId}/${appointmentId}`, (node) => {
      if (node) setVelmorAppointment(readVelmorAppointment(node));
    });
  }, [userId, appointmentId]);
  return velmorAppointment;
}

import { useState } from 'react';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import { asRecord } from '@/server/app-types';
import { readVelmorAppointment, type VelmorAppointmentNode } from '@/server/chat';
import { useFirebaseListener } from '@/server/realtime';

/** The patient's open reassurance session, of several the last. Only "completed" closes one: an expired one stays. */
export function useOpenReassurance() {
  const userId = useUserId();
  const [found, setFound] = useState<{ userId: string; appointment?: VelmorAppointmentNode }>();
  useFirebaseListener(() => {
    if (!isKey(userId)) return undefined;
    return onValue(`velmor-appointments/${userId}`, (node) => {
      const appointments = Object.values(asRecord(node)).map(readVelmorAppointment);
      setFound({ userId, appointment: appointments.findLast(({ status }) => status !== 'completed') });
    });
  }, [userId]);
  return found && found.userId === userId ? found.appointment : undefined;
}

import { useEffect, useState } from 'react';
import { pause, useUserId } from '@/foundation/here';
import { onValue } from '@/platform/realtime';
import { asRecord, asText } from '@/server/app-types';
import { upcomingAppointmentsKey } from '@/server/appointments';
import { queryClient } from '@/server/query';
import { useFirebaseListener } from '@/server/realtime';

/** Milliseconds in which the patient sees that a specialist was found. */
const REJOICE = 3000;
/** Milliseconds for which the patient waits at most until the list of sessions is read again. */
const PATIENCE = 5000;

/**
 * Waits until a consultant takes the appointment: "taken", and "ready" once it is time to go on. Without an
 * appointment it waits for nothing.
 */
export function useMatch(appointmentId: string) {
  const userId = useUserId();
  const [found, setFound] = useState({ appointmentId: '', isReady: false });

  useFirebaseListener(() => {
    if (!userId || !appointmentId) return undefined;
    return onValue(`patient/${userId}`, (node) => {
      const { id } = asRecord(asRecord(node).lastInstant);
      if (asText(id) !== appointmentId) return;
      setFound((last) => (last.appointmentId === appointmentId ? last : { appointmentId, isReady: false }));
    });
  }, [userId, appointmentId]);

  const isTaken = appointmentId !== '' && found.appointmentId === appointmentId;
  useEffect(() => {
    if (!isTaken) return;
    let isOver = false;
    const refreshed = queryClient.invalidateQueries({ queryKey: upcomingAppointmentsKey() });
    void Promise.race([refreshed, pause(PATIENCE)])
      .then(() => pause(REJOICE))
      .then(() => !isOver && setFound({ appointmentId, isReady: true }));
    return () => {
      isOver = true;
    };
  }, [isTaken, appointmentId]);

  if (!isTaken) return 'searching';
  return found.isReady ? 'ready' : 'taken';
}

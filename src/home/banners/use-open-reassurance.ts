import { useEffect } from 'react';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import { asRecord } from '@/server/app-types';
import { readVelmorAppointment, type VelmorAppointmentNode } from '@/server/chat';
import { keyOf, queryClient, useServerQuery } from '@/server/query';
import { useFirebaseListener } from '@/server/realtime';

type OpenReassurance = VelmorAppointmentNode | null;

const openReassuranceKey = keyOf('open-reassurance');

/** In milliseconds. Whoever has none shouldn't wait longer to hear that. */
const PATIENCE = 2000;

/** Of several the last. Only "completed" closes one: an expired one stays. */
const readOpen = (node: unknown): OpenReassurance =>
  Object.values(asRecord(node))
    .map(readVelmorAppointment)
    .findLast(({ status }) => status !== 'completed') ?? null;

/**
 * The patient's open reassurance session, `undefined` as long as nothing is known. What the database said last is kept,
 * so that the next visit doesn't begin with banners that give way to the session.
 */
export function useOpenReassurance(): OpenReassurance | undefined {
  const userId = useUserId();
  const { data } = useServerQuery<OpenReassurance>({
    queryKey: openReassuranceKey(userId),
    // The database tells it, below.
    queryFn: async () => null,
    enabled: false,
  });
  useFirebaseListener(() => {
    if (!isKey(userId)) return undefined;
    return onValue(`velmor-appointments/${userId}`, (node) => {
      queryClient.setQueryData(openReassuranceKey(userId), readOpen(node));
    });
  }, [userId]);
  useEffect(() => {
    if (!userId) return undefined;
    const goOn = () =>
      queryClient.setQueryData<OpenReassurance>(openReassuranceKey(userId), (known) => known ?? null);
    const timer = setTimeout(goOn, PATIENCE);
    return () => clearTimeout(timer);
  }, [userId]);
  return userId ? data : null;
}

import { useAfter, useUserId } from '@/foundation/here';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { asRecord } from '@/server/app-types';
import { readVelmorAppointment, type VelmorAppointmentNode } from '@/server/chat';
import { keyOf, queryClient, useServerQuery } from '@/server/query';
import { useFirebaseListener } from '@/server/realtime';

type OpenReassurance = VelmorAppointmentNode | null;

const openReassuranceKey = keyOf('open-reassurance');

/** Milliseconds to wait for the database before the banners show. */
const PATIENCE = 2000;

/** The last of several. Only "completed" closes a session: an expired one stays. */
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
  const goOn = () =>
    queryClient.setQueryData<OpenReassurance>(openReassuranceKey(userId), (known) => known ?? null);
  useAfter(userId ? PATIENCE : undefined, goOn, [userId]);
  return userId ? data : null;
}

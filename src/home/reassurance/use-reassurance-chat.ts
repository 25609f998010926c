import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { openSessionChat } from '@/chat';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { type AppointmentRecord } from '@/foundation/store';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { asRecord } from '@/server/app-types';
import { getAppointmentById } from '@/server/appointments';
import { type VelmorAppointmentNode } from '@/server/chat';
import { useFirebaseListener } from '@/server/realtime';

/** Opens the chat of a reassurance session. Its appointment is read once and then follows the live status. */
export function useReassuranceChat(
  { appointment: appointmentId, consultant: consultantId }: VelmorAppointmentNode,
  onFailure: () => void,
) {
  const navigation = useNavigation();
  const isOpening = useRef(false);
  const [isLoading, setIsLoading] = useState(false);
  const [appointment, setAppointment] = useState<AppointmentRecord>();

  const liveId = appointment?.id;
  useFirebaseListener(() => {
    if (!isKey(liveId)) return undefined;
    return onValue(`appointment-status/${liveId}`, (status) => {
      if (status) setAppointment((known) => known && { ...known, ...asRecord(status) });
    });
  }, [liveId]);

  const load = async () => {
    const read = await getAppointmentById(appointmentId);
    if (!read._id || !read.consultant) throw new Error('The appointment is empty.');
    setAppointment(read);
    // The patient may have gone on to something else meanwhile.
    if (navigation.isFocused()) await openSessionChat(read);
  };

  const open = async () => {
    if (isOpening.current || !appointmentId || !consultantId) return;
    isOpening.current = true;
    if (appointment) report(homeEvents.reassuranceCardPressed);
    else setIsLoading(true);
    await (appointment ? openSessionChat(appointment) : load()).catch(() => {
      if (navigation.isFocused()) onFailure();
    });
    isOpening.current = false;
    setIsLoading(false);
  };
  return { isLoading, open: () => void open() };
}

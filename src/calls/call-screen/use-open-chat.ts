import { useCallAppointment } from '@/calls/held-call/use-call-appointment';
import { calculateSharedKey } from '@/chat';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { store, useAppDispatch } from '@/foundation/store';
import { setCurrentAppointment } from '@/foundation/store/slices/current-appointment';

/** Opens the chat of the call, which goes on meanwhile. A chat that is open further down comes back to the front. */
export function useOpenChat() {
  const appointment = useCallAppointment();
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  return async () => {
    const consultantId = appointment?.consultant?._id;
    if (!consultantId) return;
    const { _id: appointmentId } = appointment;
    const sharedKey = (await calculateSharedKey(consultantId)) ?? undefined;
    if (!navigation.isFocused()) return;
    // Whatever is written now is for this consultant.
    if (store.getState().currentAppointment.appointment?._id !== appointmentId) {
      void dispatch(setCurrentAppointment(appointment));
    }
    navigation.navigate('chat-screen', { appointmentId, consultantId, sharedKey }, { pop: true });
  };
}

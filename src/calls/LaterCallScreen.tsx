import { useEffect } from 'react';
import { onEndCall } from '@/chat/call-log/call-log';
import { store } from '@/foundation/store';
import { LaterScreen } from '@/ui-kit/states/LaterScreen';

/** Holds the place of the calls. Leaving it ends a call that nobody has joined. */
export default function LaterCallScreen() {
  useEffect(
    () => () => {
      const { appointment, callType } = store.getState().callAppointment;
      store.dispatch({ type: 'clear-call-appointment' });
      void onEndCall(false, callType === 'audio', appointment);
    },
    [],
  );
  return <LaterScreen />;
}

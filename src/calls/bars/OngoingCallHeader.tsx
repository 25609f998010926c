import { useEffect, useSyncExternalStore } from 'react';
import { callSeconds, useCallDuration, useIsCallLost } from '@/calls/audio/use-call-duration';
import { endOfSession } from '@/calls/held-call/end-time';
import { heldChannel, watchHeldChannel } from '@/calls/session';
import { navigate } from '@/foundation/navigation';
import { store, useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { getDurationLabel } from '@/foundation/text';
import { warnBefore } from './end-alerts';
import { OngoingBar } from './OngoingBar';
import { useTask } from './use-task';
import { useTopRoute } from './use-top-route';

export { callIcon } from './OngoingBar';

const callScreens = ['call-screen', 'incoming-call-screen'];

/** Read anew each time: the call may begin while the app is behind others, where no other task could be started. */
function describe() {
  const { callStartTime } = store.getState().callAppointment;
  return callStartTime ? getDurationLabel(callSeconds(callStartTime)) : strings.waitingForSpecialist;
}

/** Leads back to the call that is held, from every other screen. */
export default function OngoingCallHeader() {
  const { appointment, callStartTime, callType, isFromAdmin, callLogId } = useAppSelector(
    (state) => state.callAppointment,
  );
  const id = appointment?.id;
  const { name } = useTopRoute();

  const end = appointment ? endOfSession(appointment) : undefined;
  useEffect(() => (end === undefined ? undefined : warnBefore(end)), [end]);

  useTask(id, () => ({
    taskName: 'ongoingCallTask',
    taskTitle: strings.ongoingCall,
    taskDesc: describe(),
    describe,
  }));

  // One that still rings is answered on its own screen.
  const isAnswered = useSyncExternalStore(watchHeldChannel, heldChannel) === id;
  if (!appointment || !isAnswered || callScreens.includes(name)) return null;
  const open = () =>
    navigate(
      'call-screen',
      { channelName: id, callType, isFromAdmin, callLogId: callLogId ?? undefined },
      { pop: true },
    );
  return <CallBar start={callStartTime} onPress={open} />;
}

/** Counts only while it can be seen. */
function CallBar({ start, onPress }: { start: number | null; onPress: () => void }) {
  const duration = useCallDuration(start);
  const isLost = useIsCallLost();
  return (
    <OngoingBar
      label={strings.goToCallScreen}
      note={isLost ? strings.connectionLost : (duration ?? strings.waitingForSpecialist)}
      onPress={onPress}
    />
  );
}

import { useState } from 'react';
import { useIsAhead } from '@/shared/use-is-ahead';
import { type CurrentAppointment } from '@/foundation/store';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { asRecord } from '@/server/app-types';
import { useFirebaseListener } from '@/server/realtime';
import { chatOpensAt } from './chat-opening';

/** Whether the patient may not write now. The servers can open and close a chat; until they do, its session decides. */
export function useChatClosed(appointment: CurrentAppointment) {
  const { id, type, status, isFollowUp, end_time, dateV3, start_time, startSlot } = appointment;
  const { isConsultantPermitChat, consultantSentMessage } = appointment;

  // A session that has just passed its margin doesn't close the chat under the patient's hands.
  const facts = { id, type, status, isFollowUp, end_time, dateV3, start_time, startSlot };
  const state = JSON.stringify({ ...facts, isConsultantPermitChat, consultantSentMessage });
  const [decided, setDecided] = useState({ state: '', opensAt: 0 });
  if (decided.state !== state) {
    setDecided({ state, opensAt: chatOpensAt(appointment) });
  }
  const isEarly = useIsAhead(decided.opensAt);

  const [isSwitchedOff, setIsSwitchedOff] = useState<boolean>();
  useFirebaseListener(() => {
    if (!isKey(id)) return undefined;
    return onValue(`chat-status/${id}`, (node) => {
      if (node) setIsSwitchedOff(asRecord(node).disable === true);
    });
  }, [id]);
  return isSwitchedOff ?? isEarly;
}

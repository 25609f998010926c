import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '@/foundation/store';
import { isKey } from '@/foundation/text';
import { mergeValue } from '@/platform/realtime';
import { chatScreenOpened, type StoredMessage } from '@/server/chat';
import { writeAsPatient } from '@/server/realtime';

type Visit = {
  node: string;
  appointmentId: string;
  patientId: string | undefined;
  /** The patient has the chat before their eyes. */
  isInFront: boolean;
  stored: StoredMessage[];
};

/** Tells the other side what the patient has seen. Only the mark is written: the message may have changed meanwhile. */
export function useSeenMarks({ node, appointmentId, patientId, isInFront, stored }: Visit) {
  const isConnected = useAppSelector((state) => state.network.isConnected);
  const isSeeing = isInFront && isConnected;
  const messages = stored.filter(({ from, seen, key }) => from !== patientId && !seen && isKey(key));
  const unseen = messages.map(({ key }) => key).join('/');
  // All sessions with a consultant share the chat, and each of them counts its own unread messages.
  const sessionsSeen = useEffectEvent(() => [
    ...new Set([appointmentId, ...messages.flatMap(({ appointment }) => appointment ?? [])]),
  ]);

  // The server counts what is unread by itself.
  useEffect(() => {
    if (isSeeing && appointmentId) chatScreenOpened(appointmentId).catch(() => {});
  }, [isSeeing, appointmentId]);

  useEffect(() => {
    if (!isSeeing || !patientId || !node || !unseen) return;
    const marks = Object.fromEntries(unseen.split('/').map((key) => [`${key}/seen`, true]));
    const sessions = sessionsSeen();
    // What isn't marked now is marked at the next visit.
    writeAsPatient(patientId, () => mergeValue(node, marks))
      .then(() => Promise.all(sessions.map((session) => chatScreenOpened(session))))
      .catch(() => {});
  }, [isSeeing, patientId, node, unseen, appointmentId]);
}

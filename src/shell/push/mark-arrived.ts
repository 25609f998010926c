import { chatIdOf } from '@/chat';
import { mergeValue, readOnce } from '@/platform/realtime';
import { signInToFirebase } from '@/server/realtime';
import { isKey } from '@/foundation/text';
import { signedInPatient } from '@/shell/links/signed-in';
import { type PushPayload } from './payload';

/** Lets the consultant see that a message has reached this device. A message that is gone stays gone. */
export async function markArrived({ consultant, patient, messageId }: PushPayload) {
  const userId = signedInPatient()?.id;
  if (!userId || !isKey(consultant) || !isKey(patient) || !isKey(messageId)) return;
  const message = `messages/${chatIdOf(consultant, patient)}/${messageId}`;
  await signInToFirebase(userId);
  if (await readOnce(message)) await mergeValue(message, { arrive: true });
}

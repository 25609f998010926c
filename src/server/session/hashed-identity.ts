import { webengage, sessionRecorder } from '@/foundation/analytics';
import { notePatient } from '@/foundation/here';
import { store } from '@/foundation/store';
import { engagement, supportMessaging } from '@/platform/sinks';
import { asRecord, asText } from '@/server/app-types';
import { http } from '@/server/client';

/** Gives the engagement service the patient's e-mail and number, hashed by the server, once a session. */
export async function setWebengageHashedData(force = false): Promise<void> {
  if (store.getState().auth.isWebengageHashedDataSaved && !force) return;
  const isSamePatient = notePatient();
  try {
    await engagement.ready();
    if (!isSamePatient()) return;
    const { data } = await http.post<unknown>('v2.0/api/marketing-campaigns/encrypt-patient-data');
    if (!isSamePatient()) return;
    const email = asText(asRecord(data).email);
    const phone = asText(asRecord(data).phone);
    if (email) webengage.user.setHashedEmail(email);
    if (phone) webengage.user.setHashedPhone(phone);
    if (email || phone) store.dispatch({ type: 'set-is-webengage-hashed-data-saved', payload: true });
  } catch {
    // The flag isn't set, so the next start asks again.
  }
}

/** Gives the support service the address of the recording, so that its staff can watch it. */
export function sendFullStorySessionUrlToIntercom(): void {
  sessionRecorder
    .getCurrentSessionURL()
    .then((fullStoryUrl) => {
      if (fullStoryUrl) supportMessaging.updateUser({ customAttributes: { fullStoryUrl } });
    })
    .catch(() => {});
}

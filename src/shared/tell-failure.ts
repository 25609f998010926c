import { patientId, rememberPlace } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { isUncertain, writeErrorText } from '@/server/failures';
import { tell } from '@/server/notifications/tell';

/**
 * Asked at a press that changes something, it gives what tells of the failure: `show` on the screen that was pressed
 * on, and a notice under `title` to a patient who has gone on since, and would take it for done.
 */
export function failureTeller(title: string, show: (text: string) => void, textOf = writeErrorText) {
  const isStillHere = rememberPlace();
  const patient = patientId();
  return (failure: unknown) => {
    if (isStillHere()) return show(textOf(failure));
    // It may have worked: only the reply is missing.
    const heading = isUncertain(failure) ? strings.error : title;
    if (patientId() === patient) void tell(heading, textOf(failure));
  };
}

import { patientId, rememberPlace } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { isUncertain, writeErrorText } from '@/server/failures';
import { tell } from '@/server/notifications/tell';

/**
 * To be called when the patient presses something that changes data. The function that it returns reports a
 * failure: with `show` if the patient is still on that screen, or else with a notice under `title`.
 */
export function failureTeller(title: string, show: (text: string) => void, textOf = writeErrorText) {
  const isStillHere = rememberPlace();
  const patient = patientId();
  return (failure: unknown) => {
    if (isStillHere()) return show(textOf(failure));
    // Only the reply may be missing, so the title must not say that it failed.
    const heading = isUncertain(failure) ? strings.error : title;
    if (patientId() === patient) void tell(heading, textOf(failure));
  };
}

import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { errorText, NotConfirmedError } from '@/server/failures';
import { tell } from '@/server/notifications/tell';
import { rememberPlace } from '@/shared/still-here';

const patientId = () => store.getState().auth.user?.user?.id;

/**
 * Asked at a press that changes a session, it gives what tells of the failure: `show` on the screen that was pressed
 * on, and a notice under `title` to a patient who has gone on since, and would take the session for changed.
 */
export function failureTeller(title: string, show: (text: string) => void, textOf = errorText) {
  const isStillHere = rememberPlace();
  const patient = patientId();
  return (failure: unknown) => {
    if (isStillHere()) return show(textOf(failure));
    // Nobody knows yet whether it failed.
    const heading = failure instanceof NotConfirmedError ? strings.error : title;
    if (patientId() === patient) void tell(heading, textOf(failure));
  };
}

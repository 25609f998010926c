import { watchStoredPatient } from '@/foundation/storage';
import { startAnew } from '@/platform/storage';
import { signedInPatient } from '@/shell/links/signed-in';

/** Another tab of the browser may sign the patient out, or somebody else in. This one would undo it. */
export const followOtherTabs = () =>
  watchStoredPatient((patientId) => {
    if (patientId !== signedInPatient()?.id) startAnew();
  });

import { strings } from '@/foundation/strings';
import { showAlert } from '@/platform/alert';
import { dial } from '@/platform/links';

/** Opens the phone's dialler. With `force` set, a device that can't call stays silent. */
export async function callNumber(number: string | number, force = false) {
  const opened = await dial(String(number));
  if (!opened && !force) showAlert(strings.phoneNumberNotAvailable);
}

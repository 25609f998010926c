import { rememberPlace } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { showAlert } from '@/platform/alert';
import { isPhoneApp } from '@/platform/device';
import { download, openFile } from '@/platform/files';

/** Fetches a document and opens it in the device's own viewer. */
export async function openDocument(address: string, name: string) {
  const isStillHere = rememberPlace();
  try {
    const file = await download(address, name);
    // A phone would open it over whatever the patient does by now. A browser saves it, as it was asked to.
    if (!isPhoneApp || isStillHere()) await openFile(file);
  } catch {
    if (isStillHere()) showAlert(name, strings.documentNotOpened);
  }
}

import { watchOtherTabs } from '@/platform/storage';

/** What the persisted slices of the store are kept under. */
export const rootKey = 'persist:root';

/** The id of the patient signed in according to a root record. */
export function patientOf(record: string | null | undefined): string | undefined {
  try {
    return JSON.parse(JSON.parse(record ?? '').auth).user.user.id;
  } catch {
    return undefined;
  }
}

/** Tells who is signed in, or that nobody is, whenever another tab of the browser has written it down. */
export const watchStoredPatient = (changed: (patientId: string | undefined) => void) =>
  watchOtherTabs((key, record) => {
    if (key === rootKey) changed(patientOf(record));
  });

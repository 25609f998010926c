import { type AuthSession } from '@/foundation/store/types';
import { watchOtherTabs } from '@/platform/storage';
import { rootStore } from './stores';

/** What the persisted slices of the store are kept under. */
export const rootKey = 'persist:root';

type RootRecord = { auth?: { user?: AuthSession | null }; rtl?: { rtl: boolean } };

/** The slices that a root record holds; none when it is missing or damaged. */
function readRoot(record: string | null | undefined): RootRecord {
  try {
    const slices = Object.entries<string>(JSON.parse(record ?? ''));
    return Object.fromEntries(slices.map(([name, slice]) => [name, JSON.parse(slice)]));
  } catch {
    return {};
  }
}

/** The id of the patient signed in according to a root record. */
export const patientOf = (record: string | null | undefined) => readRoot(record).auth?.user?.user?.id;

/** Tells what is stored whenever another tab of the browser has changed it, or has asked for a language. */
export const watchStoredRoot = (changed: (root: RootRecord) => void) =>
  watchOtherTabs((key) => {
    if (key === rootKey || key === '@lang') changed(readRoot(rootStore.getString(rootKey)));
  });

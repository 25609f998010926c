import { patientId } from '@/foundation/here';
import { hasMigratedFromAsyncStorage, migrateFromAsyncStorage } from '@/foundation/storage';
import { startPersistence, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { configureAxios } from '@/server/client';

async function restore() {
  // Restored without what earlier versions stored, the app would take its patient for signed out.
  if (!hasMigratedFromAsyncStorage) await migrateFromAsyncStorage();
  const persistor = startPersistence();
  await new Promise<void>((resolve) => {
    const look = () => {
      if (persistor.getState().bootstrapped) resolve();
    };
    persistor.subscribe(look);
    look();
  });
  strings.setLanguage(store.getState().rtl.rtl ? 'ar' : 'en');
  configureAxios();
}

let restoring: Promise<void> | undefined;

/**
 * For a push that has started the app without a window, where nothing else reads who is signed in and in which
 * language, nor tells requests where to go.
 */
export async function restoreSignIn() {
  if (!patientId()) await (restoring ??= restore());
}

import { useEffect, useState } from 'react';
import { InteractionManager } from 'react-native';
import { hasMigratedFromAsyncStorage, migrateFromAsyncStorage } from '@/foundation/storage';

/** False until the values of earlier versions are where this one reads them. A failed copy is repeated at the next start. */
export function useMigratedStorage() {
  const [migrated, setMigrated] = useState(hasMigratedFromAsyncStorage);
  useEffect(() => {
    if (migrated) return;
    const task = InteractionManager.runAfterInteractions(() => {
      migrateFromAsyncStorage()
        .catch(() => {})
        .finally(() => setMigrated(true));
    });
    return () => task.cancel();
  }, [migrated]);
  return migrated;
}

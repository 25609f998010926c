import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useSyncExternalStore } from 'react';
import { useAppSelector } from '@/foundation/store';
import { sessionRecorder, startSessionRecording } from './session-recorder';

/** The navigation root loads the app settings; this only follows what the cache holds of them. */
function useIsRecordingAllowed() {
  const client = useQueryClient();
  return useSyncExternalStore(
    (onChange) => client.getQueryCache().subscribe(onChange),
    () => Boolean(client.getQueryData<{ enableFullStory?: boolean }>(['app-settings'])?.enableFullStory),
  );
}

/**
 * Keeps session recording on for the signed-in user while it is mounted, where the server's settings allow it.
 * @deprecated Nothing uses it; take `recordAction`.
 */
export function EnableFullStory() {
  const id = useAppSelector((state) => state.auth.user?.user.id);
  const name = useAppSelector((state) => state.auth.user?.user.name);
  const isEnabled = useIsRecordingAllowed();

  useEffect(() => {
    if (!id || !isEnabled || !startSessionRecording({ id, name })) return undefined;
    return sessionRecorder.shutdown;
  }, [id, name, isEnabled]);

  return null;
}

import { buildEnvironment, envConfig } from '@/foundation/env-config';
import { configureNotices } from '@/platform/notices';
import { configureRealtime, enableOfflinePersistence } from '@/platform/realtime';
import { configureRemoteConfig } from '@/platform/remote-config';
import { fetchSharedCodeLater } from '@/platform/shared-code';
import { crashReports, exposeRecorder, startServices } from '@/platform/sinks';
import { forbidMarkingByButtons, forbidSystemMirroring } from '@/platform/window';

/** Tells the outside services of this build where they are, before anything uses them. */
export function configurePlatform() {
  fetchSharedCodeLater();
  forbidSystemMirroring();
  forbidMarkingByButtons();
  const local = buildEnvironment === 'local';
  configureRealtime({
    databaseUrl: envConfig.REALTIME_DATABASE_URL,
    apiKey: envConfig.REALTIME_API_KEY,
    emulator: local,
  });
  enableOfflinePersistence();
  configureNotices({ pushSource: local ? `${envConfig.REALTIME_DATABASE_URL}local/pushes` : undefined });
  if (local) configureRemoteConfig({ url: `${envConfig.SERVER_PATH}remote-config` });
  if (local) exposeRecorder();
  startServices();
  if (buildEnvironment === 'production') {
    crashReports.start({ dsn: envConfig.CRASH_REPORTING_DSN, appHangTracking: false });
  }
}

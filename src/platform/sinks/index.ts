import { onRecordedPushClick, record } from './recorder';
import { makeSink, registered, type Service } from './registry';
import { openAnalyticsIds } from './services/analytics-ids';
import { type PushClick, type Sinks } from './types';

export { exposeRecorder, recorder, type SinkCall } from './recorder';
export { registerSink, type SinkImplementation } from './registry';
export { startServices } from './services';
export type * from './types';

export const appAnalytics = makeSink('appAnalytics', [
  'logEvent',
  'logScreenView',
  'setUserId',
  'setUserProperty',
  'reset',
]);

const visits = makeSink('productAnalytics', ['track', 'identify', 'screen', 'reset']);

export const productAnalytics = {
  ...visits,
  /** Empties the ids here: the service's own code may come only after the patient has closed the app. */
  reset() {
    visits.reset();
    openAnalyticsIds().clearAll();
  },
};

export const engagement = {
  ...makeSink('engagement', [
    'track',
    'login',
    'logout',
    'setFirstName',
    'setEmail',
    'setHashedEmail',
    'setHashedPhone',
    'setDevicePushOptIn',
  ]),
  /** Rejects while a service can't be told anything yet. On phones it begins with the app's second start. */
  ready: () => Promise.all(registered('engagement').map((service) => service.ready?.())),
  /** Hears every tap on a push that the engagement service sent. Returns a function that stops it. */
  onPushClick(listener: (data: PushClick) => void): () => void {
    const removals = [
      onRecordedPushClick(listener),
      ...registered('engagement').map((service) => service.onPushClick?.(listener)),
    ];
    return () => removals.forEach((remove) => remove?.());
  },
};

export const attribution = makeSink('attribution', ['start', 'stop', 'trackEvent', 'trackRevenue']);

const recordings = makeSink('sessionRecording', [
  'restart',
  'shutdown',
  'identify',
  'event',
  'startPage',
  'endPage',
]);
let sessions = 0;
let recordingRuns = false;

export const sessionRecording = {
  ...recordings,
  restart() {
    sessions += 1;
    recordingRuns = true;
    recordings.restart();
  },
  shutdown() {
    recordingRuns = false;
    recordings.shutdown();
  },
  /**
   * The address of the running recording, or null. If there is no service, it gives an invented address,
   * since callers ask again and again until there is one.
   */
  async getCurrentSessionURL(): Promise<string | null> {
    const services = registered('sessionRecording').filter((service) => service.getCurrentSessionURL);
    for (const service of services) {
      const address = await Promise.resolve(service.getCurrentSessionURL?.()).catch(() => null);
      if (address) return address;
    }
    return recordingRuns && !services.length ? `halvio-recording:${sessions}` : null;
  },
};

const askSupport =
  <Operation extends 'loginUnidentifiedUser' | 'prepare'>(operation: Operation) =>
  async (...args: Parameters<Sinks['supportMessaging'][Operation]>) => {
    record('supportMessaging', operation, args);
    const services = registered('supportMessaging') as Service[];
    await Promise.all(services.map((service) => service[operation]?.(...args)));
  };

export const supportMessaging = {
  ...makeSink('supportMessaging', [
    'logEvent',
    'loginUserWithUserAttributes',
    'updateUser',
    'sendToken',
    'present',
    'presentSpace',
    'hide',
    'logout',
  ]),
  /** Visitors need this before they can have a conversation. */
  loginUnidentifiedUser: askSupport('loginUnidentifiedUser'),
  prepare: askSupport('prepare'),
};

export const crashReports = makeSink('crashReports', ['start', 'setUser', 'captureError']);

/** False in a build without a messenger: asking for it then shows nothing. */
export const hasSupportMessenger = () => registered('supportMessaging').some(({ present }) => present);

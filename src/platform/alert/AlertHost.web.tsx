import { useSyncExternalStore } from 'react';
import { AlertWindow } from './AlertWindow';
import { currentAlert, watchAlerts } from './present';

/** Draws the alerts of the browser build, above everything else. */
export function AlertHost() {
  const request = useSyncExternalStore(watchAlerts, currentAlert, () => undefined);
  return request ? <AlertWindow request={request} /> : null;
}

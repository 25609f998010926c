import { useSyncExternalStore } from 'react';
import { AlertWindow, type AlertWindowProps } from './AlertWindow';
import { openAlerts, watchAlerts } from './present';

/** Draws the alerts of the browser build, each in a window of its own above everything else. */
export function AlertHost({ Window }: Pick<AlertWindowProps, 'Window'>) {
  const alerts = useSyncExternalStore(watchAlerts, openAlerts, openAlerts);
  return alerts.map((alert) => <AlertWindow key={alert.id} alert={alert} Window={Window} />);
}

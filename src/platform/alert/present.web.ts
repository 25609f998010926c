import { type AlertRequest } from './types';

let waiting: AlertRequest[] = [];
const listeners = new Set<() => void>();

function change(next: AlertRequest[]) {
  waiting = next;
  listeners.forEach((listener) => listener());
}

export const present = (request: AlertRequest) => change([...waiting, request]);

export const currentAlert = () => waiting[0];

export const closeAlert = (request: AlertRequest) => change(waiting.filter((other) => other !== request));

export function watchAlerts(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

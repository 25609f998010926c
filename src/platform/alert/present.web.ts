import { makeWatched } from '../watched';
import { type AlertRequest } from './types';

export type OpenAlert = AlertRequest & { id: number };

const { get, set, watch } = makeWatched<OpenAlert[]>([]);
let asked = 0;

export const watchAlerts = watch;
export const openAlerts = get;

export const present = (request: AlertRequest) => set([...get(), { ...request, id: (asked += 1) }]);

export const closeAlert = (alert: OpenAlert) => set(get().filter((other) => other !== alert));

export const withdrawAlerts = () => set([]);

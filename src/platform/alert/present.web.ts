import { makeWatched } from '../watched';
import { type AlertRequest } from './types';

const { get, set, watch } = makeWatched<AlertRequest[]>([]);

export const watchAlerts = watch;

export const currentAlert = () => get()[0];

export const present = (request: AlertRequest) => set([...get(), request]);

export const closeAlert = (request: AlertRequest) => set(get().filter((other) => other !== request));

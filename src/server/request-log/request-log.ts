import { makeWatched } from '@/platform/watched';
import { type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { useSyncExternalStore } from 'react';
import { buildEnvironment } from '@/foundation/env-config';
import { http } from '@/server/client';
import { masked, maskedAddress, maskedBody } from './mask';

export type LoggedRequest = {
  id: number;
  method: string;
  address: string;
  startedAt: number;
  /** Missing while the request runs. So is `status`, which also stays missing if no reply came. */
  milliseconds?: number;
  status?: number;
  /** Headers and bodies. They are only made when the debug screen opens them. */
  details: () => { headers: unknown; body: unknown; replyHeaders: unknown; reply: unknown };
};

/** The number of requests that are kept. Older ones are dropped. */
const MOST = 200;

const { get, set, watch } = makeWatched<readonly LoggedRequest[]>([]);
const running = new WeakMap<InternalAxiosRequestConfig, number>();
let lastId = 0;

function started(request: InternalAxiosRequestConfig) {
  const id = (lastId += 1);
  running.set(request, id);
  const entry: LoggedRequest = {
    id,
    method: (request.method ?? 'get').toUpperCase(),
    address: maskedAddress(http.getUri(request)),
    startedAt: Date.now(),
    details: () => ({
      headers: masked({ ...request.headers }),
      body: maskedBody(http.getUri(request), request.data),
      replyHeaders: undefined,
      reply: undefined,
    }),
  };
  set([entry, ...get()].slice(0, MOST));
  return request;
}

function ended(request: InternalAxiosRequestConfig | undefined, response: AxiosResponse | undefined) {
  const id = request && running.get(request);
  if (!id) return;
  set(
    get().map((entry) =>
      entry.id === id
        ? {
            ...entry,
            milliseconds: Date.now() - entry.startedAt,
            status: response?.status,
            details: () => ({
              ...entry.details(),
              replyHeaders: masked({ ...response?.headers }),
              reply: maskedBody(entry.address, response?.data),
            }),
          }
        : entry,
    ),
  );
}

let recording = false;

/** Keeps the requests of this run for the debug screen. A build for patients records nothing. */
export function startRequestLog() {
  if (recording || buildEnvironment === 'production') return;
  recording = true;
  http.interceptors.request.use(started);
  http.interceptors.response.use(
    (response) => {
      ended(response.config, response);
      return response;
    },
    (failure: { config?: InternalAxiosRequestConfig; response?: AxiosResponse }) => {
      ended(failure.config, failure.response);
      return Promise.reject(failure);
    },
  );
}

/** The recorded requests, newest first. */
export const useRequestLog = () => useSyncExternalStore(watch, get);

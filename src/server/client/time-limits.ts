import { onlineManager } from '@tanstack/react-query';
import { AxiosError, type AxiosRequestConfig, type InternalAxiosRequestConfig, isAxiosError } from 'axios';

/** Milliseconds for a read. */
const READING = 30_000;
/** Milliseconds for a write, which the server may pass on to another service. */
const DOING = 120_000;
/** For a write that the patient has to wait for, without a way to leave: it ends as soon as a read. */
export const HELD = { timeout: READING };
/** Milliseconds for a whole file, which takes long on a slow connection. */
const CARRYING = 600_000;

/** Reads for which the server has to ask the insurer first. */
const throughInsurer = ['v2.0/api/insurance/waseel/eligibility-check'];

const isFile = ({ data, responseType }: AxiosRequestConfig) =>
  data instanceof FormData ||
  data instanceof Blob ||
  responseType === 'arraybuffer' ||
  responseType === 'blob';

/** Whether a request only reads. If it gets no reply, it has changed nothing. */
export const isReading = ({ method = 'get', url = '' }: AxiosRequestConfig = {}) =>
  method.toLowerCase() === 'get' && !throughInsurer.some((address) => url.includes(address));

function limitOf(request: AxiosRequestConfig) {
  if (isFile(request)) return CARRYING;
  return isReading(request) ? READING : DOING;
}

/** Milliseconds in which a request fails if there is no connection. After that it may have been sent. */
const AT_ONCE = 2000;
const NEVER_SENT = 'ERR_NEVER_SENT';

export const sentAt = new WeakMap<object, number>();
const madeOffline = new WeakSet<object>();

/** Sets the time limit of a request, unless it has its own. */
export function limitTime(request: InternalAxiosRequestConfig) {
  request.timeout ||= limitOf(request);
  sentAt.set(request, Date.now());
  if (!onlineManager.isOnline()) madeOffline.add(request);
  return request;
}

/**
 * Notes why there is no reply. Android reports a request that ran out of time like any broken connection, so
 * the clock decides.
 */
export function noteCause(failure: unknown): never {
  if (isAxiosError(failure) && !failure.response && failure.config) {
    const { config } = failure;
    const waited = Date.now() - (sentAt.get(config) ?? Date.now());
    if (config.timeout && waited >= config.timeout) failure.code = AxiosError.ETIMEDOUT;
    else if (madeOffline.has(config) && waited < AT_ONCE) failure.code = NEVER_SENT;
  }
  throw failure;
}

export const isTimeOut = (failure: unknown) => isAxiosError(failure) && failure.code === AxiosError.ETIMEDOUT;

/** Whether a request can't have left the device, because it had no connection. */
export const isNeverSent = (failure: unknown) => isAxiosError(failure) && failure.code === NEVER_SENT;

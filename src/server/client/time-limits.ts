import { AxiosError, type AxiosRequestConfig, type InternalAxiosRequestConfig, isAxiosError } from 'axios';

/** Milliseconds for a read. */
const READING = 30_000;
/** Milliseconds for a write, which the server may pass on to another service. */
const DOING = 120_000;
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

export const sentAt = new WeakMap<object, number>();

/** Sets the time limit of a request, unless it has its own. */
export function limitTime(request: InternalAxiosRequestConfig) {
  request.timeout ||= limitOf(request);
  sentAt.set(request, Date.now());
  return request;
}

/** Android reports a request that ran out of time like any broken connection, so the clock decides. */
export function noteTimeOut(failure: unknown): never {
  if (isAxiosError(failure) && !failure.response && failure.config) {
    const { timeout = 0 } = failure.config;
    const sent = sentAt.get(failure.config);
    if (sent && timeout && Date.now() - sent >= timeout) failure.code = AxiosError.ETIMEDOUT;
  }
  throw failure;
}

export const isTimeOut = (failure: unknown) => isAxiosError(failure) && failure.code === AxiosError.ETIMEDOUT;

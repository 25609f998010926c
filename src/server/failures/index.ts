export * from './errors';
export { errorText } from './error-text';
export { isUncertain } from './is-uncertain';
export { gotNoReply, mapAxiosError, mapped } from './map-axios-error';
export { replyOf } from './reply-of';

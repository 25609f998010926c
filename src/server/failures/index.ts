export * from './errors';
export { errorText, isUncertain } from './error-text';
export { gotNoReply, mapAxiosError, mapped } from './map-axios-error';
export { isGone, replyOf } from './reply-of';

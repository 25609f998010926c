export * from './errors';
export { errorText, isUncertain, writeErrorText } from './error-text';
export { gotNoReply, mapAxiosError, mapped } from './map-axios-error';
export { isGone, isPassing, replyOf, statusOf } from './reply-of';
export { settled } from './settled';

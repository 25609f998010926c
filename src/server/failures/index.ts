export * from './errors';
export { errorText } from './error-text';
export { mapAxiosError, mapped } from './map-axios-error';

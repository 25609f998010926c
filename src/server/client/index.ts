export * from './addresses';
export { configureAxios, setBearerToken } from './configure-axios';
export { http } from './http';
export { onTokenRefused } from './refusals';
export { HELD } from './time-limits';

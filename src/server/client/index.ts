export * from './addresses';
export { configureAxios, setBearerToken } from './configure-axios';
export { http } from './http';
export { path } from './path';
export { onTokenRefused } from './refusals';

export { service as systemCalls } from './service';
export type { SystemCalls } from './types';

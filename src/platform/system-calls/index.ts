export { service as systemCalls } from './service';
export { SystemCallHost } from './SystemCallHost';
export type { CallPush, SystemCalls } from './types';

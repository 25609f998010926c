export * from './accessors';
export type * from './records';
export { isComplete } from './records';
export * from './requests';

export * from './accessors';
export { companyName } from './records';
export type * from './records';
export * from './requests';

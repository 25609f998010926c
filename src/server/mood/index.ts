export * from './accessors';
export type * from './records';
export * from './requests';

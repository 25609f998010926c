export type * from './records';
export * from './requests';

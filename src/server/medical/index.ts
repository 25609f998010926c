export * from './documents';
export * from './invoices';
export * from './laboratory';
export type * from './laboratory-records';
export * from './pharmacy';
export type * from './prescription-record';
export * from './prescriptions';

export * from './document-files';
export * from './documents';
export * from './laboratory';
export type * from './laboratory-records';
export * from './order-medicine';
export * from './pharmacy';
export type * from './prescription-record';
export * from './prescriptions';

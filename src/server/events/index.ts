export * from './accessors';
export * from './records';
export * from './requests';

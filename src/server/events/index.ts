export * from './accessors';
export * from './cached';
export * from './records';
export * from './requests';

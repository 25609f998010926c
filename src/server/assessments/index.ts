export * from './accessors';
export * from './requests';
export * from './submissions';

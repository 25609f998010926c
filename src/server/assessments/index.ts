export * from './accessors';
export { compulsionTimes, obsessionTimes } from './items';
export * from './requests';
export * from './submissions';

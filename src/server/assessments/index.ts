export * from './accessors';
export { compulsionTimes, obsessionTimes } from './items';
export * from './requests';
export { type UnclearSave } from './save-assessment';
export * from './submissions';

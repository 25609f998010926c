export * from './accessors';
export { compulsionTimes, obsessionTimes } from './items';
export * from './requests';
export { type LostSave } from './save-assessment';
export * from './submissions';

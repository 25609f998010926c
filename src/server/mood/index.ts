export * from './accessors';
export type * from './records';
export { shownMood } from './records';
export * from './requests';

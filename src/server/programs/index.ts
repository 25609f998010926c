export * from './accessors';
export { myProgramsKey, programSubscriptionKey } from './listened';
export type * from './milestone-record';
export * from './milestones';
export { getProgramProgress } from './progress';
export * from './quiz';
export * from './records';
export * from './requests';
export * from './program-texts';

export * from './accessors';
export { myProgramsKey } from './listened';
export type * from './milestone-record';
export * from './milestones';
export { type ProgramQuestion, useProgramQuestions } from './questions';
export * from './records';
export * from './requests';
export type { ReviewRecord, ShownReview } from './reviews';
export * from './program-texts';

/** The pages of the sheets in which patients show that they belong to a company or an organization. */
export { EntryPage, type EntryProps } from './EntryPage';
export { SuccessValidation } from './SuccessValidation';
export { useCheck } from './use-check';
export { useMailedCode } from './use-mailed-code';
export { type Progress, useProgress } from './use-progress';
export { ValidationCode } from './ValidationCode';
export { ValidationEmail } from './ValidationEmail';
export { ValidationEmailCode } from './ValidationEmailCode';

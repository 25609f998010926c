/** The pages of the sheets in which patients show that they belong to a company or an organization. */
export { EntryPage, type EntryProps } from './EntryPage';
export { SuccessValidation } from './SuccessValidation';
export { useEntryProblem } from './use-entry-problem';
export { ValidationCode } from './ValidationCode';
export { ValidationEmail } from './ValidationEmail';
export { ValidationEmailCode } from './ValidationEmailCode';

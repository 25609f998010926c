export * from './accessors';
export { readFamilyMember } from './records';
export * from './requests';

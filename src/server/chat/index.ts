export * from './records';
export * from './keys';

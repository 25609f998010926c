export * from './faq';
export * from './records';

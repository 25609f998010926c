export * from './brands';
export * from './details';

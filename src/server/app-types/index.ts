export * from './enumerations';
export * from './read';

export * from './convert-schedule-to-local';

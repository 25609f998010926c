export { clearOlderStore, hasMigratedFromAsyncStorage, migrateFromAsyncStorage } from './migration';
export { watchStoredPatient } from './root-record';
export { cacheStorage, clientStorage, reduxStorage, storage } from './stores';

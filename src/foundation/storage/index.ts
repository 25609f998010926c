export { clearOlderStore, hasMigratedFromAsyncStorage, migrateFromAsyncStorage } from './migration';
export { watchStoredRoot } from './root-record';
export { cacheStorage, clientStorage, reduxStorage, storage } from './stores';

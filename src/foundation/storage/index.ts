export { clearOlderStore, hasMigratedFromAsyncStorage, migrateFromAsyncStorage } from './migration';
export { cacheStorage, clientStorage, reduxStorage, storage } from './stores';

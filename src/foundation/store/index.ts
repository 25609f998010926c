import { configureStore } from '@reduxjs/toolkit';
import { type Persistor, persistReducer, persistStore } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';
import { reduxStorage } from '@/foundation/storage';
import { type AppDispatch, appReducer, type RootState } from './root-reducer';

export type * from './appointment-types';
export { formatAppointment } from './format-appointment';
export { useAppDispatch, useAppSelector } from './hooks';
export type { AppAction, AppDispatch, AppThunk, RootState } from './root-reducer';
export { sessionStart } from './session-start';
export type * from './types';

export const rootReducer = persistReducer<RootState>(
  {
    key: 'root',
    storage: reduxStorage,
    whitelist: ['auth', 'rtl', 'community', 'testsReminders', 'halvioPlusModal'],
    stateReconciler: autoMergeLevel2,
    // The storage answers at once; a slow start must not end in an empty record written over the stored one.
    timeout: 0,
  },
  appReducer,
);

const reduxStore = configureStore({
  reducer: rootReducer,
  // State holds callbacks and whole server records, which the other default checks refuse.
  middleware: (getDefault) =>
    getDefault({ serializableCheck: false, immutableCheck: false, actionCreatorCheck: false }),
});

export const store = reduxStore as Omit<typeof reduxStore, 'dispatch'> & { dispatch: AppDispatch };

let persistor: Persistor | undefined;

/**
 * Reads the persisted slices back. Call it once what earlier versions stored has been brought over. A phone can open a
 * second window in the same process, and a second persistor would never be ready.
 */
export const startPersistence = () => (persistor ??= persistStore(reduxStore));

/** Stores at once what would follow in a moment of rest, which a page that is being closed no longer has. */
export const storeNow = () => void persistor?.flush();

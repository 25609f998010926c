/*
 * Runs the current appointment's thunks against the app's own store, with a loader registered by
 * each test in place of a request. The store and the loader outlive a test, so each one registers
 * its own loader and opens its own appointment before it checks anything.
 */
import { store } from '@/foundation/store';
import {
  clearCurrentAppointment,
  registerPrescriptionLoader,
  setCurrentAppointment,
} from './current-appointment';

const current = () => store.getState().currentAppointment.appointment;

test('a prescription joins its own appointment, as it stands when the reply comes', async () => {
  registerPrescriptionLoader(async (id) => ({ _id: `prescription of ${id}` }));
  const opened = store.dispatch(setCurrentAppointment({ _id: 'a', status: 'pending' }));
  expect(current()?.prescription).toEqual({ data: null, isLoading: true });
  // The loader's promise is already resolved, but its handlers run only at the next await, so this
  // change lands before the reply.
  store.dispatch({ type: 'update-current-appointment', payload: { status: 'on-going' }, isRtl: true });
  await opened;
  expect(current()).toMatchObject({
    status: 'on-going',
    prescription: { data: { _id: 'prescription of a' }, isLoading: false },
  });
});

test('a late reply neither reopens a closed appointment nor touches the next one', async () => {
  // Holds each request open until its entry is called. Entries follow the order of dispatch,
  // because the loader runs before `setCurrentAppointment` first waits.
  const replies: (() => void)[] = [];
  registerPrescriptionLoader(
    (id) => new Promise((resolve) => replies.push(() => resolve({ _id: `prescription of ${id}` }))),
  );
  const first = store.dispatch(setCurrentAppointment({ _id: 'a' }));
  const second = store.dispatch(setCurrentAppointment({ _id: 'b' }));
  replies[0]?.();
  await first;
  expect(current()).toMatchObject({ _id: 'b', prescription: { data: null, isLoading: true } });
  store.dispatch(clearCurrentAppointment());
  replies[1]?.();
  await second;
  expect(current()).toBeNull();
});

test('a failed request leaves the appointment open and says so', async () => {
  registerPrescriptionLoader(() => Promise.reject(new Error('offline')));
  await store.dispatch(setCurrentAppointment({ _id: 'a' }));
  expect(current()).toMatchObject({
    _id: 'a',
    prescription: { data: null, isLoading: false, isError: true },
  });
});
